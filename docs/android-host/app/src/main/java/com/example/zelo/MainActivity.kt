package com.example.zelo

import android.content.Intent
import android.content.res.Configuration
import android.os.Build
import android.os.Bundle
import android.view.View
import androidx.core.graphics.Insets
import androidx.core.view.ViewCompat
import androidx.core.view.WindowCompat
import androidx.core.view.WindowInsetsCompat
import com.facebook.react.ReactActivity
import com.facebook.react.ReactActivityDelegate
import com.facebook.react.defaults.DefaultNewArchitectureEntryPoint.fabricEnabled
import com.facebook.react.defaults.DefaultReactActivityDelegate
import com.orientationdirector.implementation.ConfigurationChangedBroadcastReceiver
import com.swmansion.rnscreens.fragment.restoration.RNScreensFragmentFactory
import com.zoontek.rnbootsplash.RNBootSplash
import io.branch.rnbranch.RNBranchModule

class MainActivity : ReactActivity() {

  override fun getMainComponentName(): String = "zelo_rn"

  override fun createReactActivityDelegate(): ReactActivityDelegate =
      DefaultReactActivityDelegate(this, mainComponentName, fabricEnabled)

  override fun onCreate(savedInstanceState: Bundle?) {
    val isFromRecentApps = intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    // Both times the activity gets the link of its first start again.
    if (savedInstanceState != null || isFromRecentApps) intent.data = null
    supportFragmentManager.fragmentFactory = RNScreensFragmentFactory()
    RNBootSplash.init(this, R.style.BootTheme)
    super.onCreate(savedInstanceState)
    makeRoomForKeyboard()
  }

  /** A window that reaches behind the system's bars isn't made smaller: the keyboard would hide web forms. */
  private fun makeRoomForKeyboard() {
    val keyboard = WindowInsetsCompat.Type.ime()
    ViewCompat.setOnApplyWindowInsetsListener(findViewById<View>(android.R.id.content)) { content, insets ->
      content.setPadding(0, 0, 0, insets.getInsets(keyboard).bottom)
      WindowInsetsCompat.Builder(insets).setInsets(keyboard, Insets.NONE).build()
    }
  }

  override fun onStart() {
    super.onStart()
    RNBranchModule.initSession(intent.data, this)
  }

  override fun onStop() {
    super.onStop()
    NightMode.save(this)
  }

  override fun onNewIntent(intent: Intent) {
    super.onNewIntent(intent)
    RNBranchModule.onNewIntent(intent)
  }

  override fun onConfigurationChanged(newConfig: Configuration) {
    super.onConfigurationChanged(newConfig)
    updateNavigationBar()
    // How the app learns that the reader has turned the phone.
    sendBroadcast(
        Intent("$packageName.${ConfigurationChangedBroadcastReceiver.CUSTOM_INTENT_ACTION}")
            .setPackage(packageName)
            .putExtra("newConfig", newConfig))
  }

  /** React Native fits the bar to the dark mode only when the activity is made. */
  private fun updateNavigationBar() {
    // Before, the bar has a colour of its own that stays.
    if (Build.VERSION.SDK_INT < Build.VERSION_CODES.Q) return
    val nightMode = resources.configuration.uiMode and Configuration.UI_MODE_NIGHT_MASK
    WindowCompat.getInsetsController(window, window.decorView).isAppearanceLightNavigationBars =
        nightMode != Configuration.UI_MODE_NIGHT_YES
  }
}
