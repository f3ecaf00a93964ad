package com.example.zelo

import android.content.Context
import android.content.Intent
import android.content.pm.PackageManager
import android.media.AudioManager
import android.provider.Settings
import androidx.core.app.NotificationManagerCompat
import androidx.lifecycle.DefaultLifecycleObserver
import androidx.lifecycle.LifecycleOwner
import androidx.lifecycle.ProcessLifecycleOwner
import androidx.webkit.WebViewFeature
import com.facebook.react.bridge.Arguments
import com.facebook.react.bridge.Callback
import com.facebook.react.bridge.Promise
import com.facebook.react.bridge.ReactApplicationContext
import com.facebook.react.bridge.ReactContextBaseJavaModule
import com.facebook.react.bridge.ReactMethod
import com.facebook.react.bridge.UiThreadUtil
import com.google.android.gms.ads.MobileAds
import com.google.android.gms.ads.identifier.AdvertisingIdClient
import kotlin.concurrent.thread
import kotlin.system.exitProcess

class AndroidAppModule(private val context: ReactApplicationContext) :
    ReactContextBaseJavaModule(context), DefaultLifecycleObserver {

  override fun getName() = "AndroidApp"

  // The whole app's life, not one activity's: the return from a full-screen ad is no return to the app.
  override fun initialize() {
    UiThreadUtil.runOnUiThread { ProcessLifecycleOwner.get().lifecycle.addObserver(this) }
  }

  override fun invalidate() {
    UiThreadUtil.runOnUiThread { ProcessLifecycleOwner.get().lifecycle.removeObserver(this) }
  }

  override fun onStart(owner: LifecycleOwner) = reportState("active")

  override fun onStop(owner: LifecycleOwner) = reportState("background")

  private fun reportState(state: String) =
      context.emitDeviceEvent(
          "onAppStateChange", Arguments.createMap().apply { putString("appState", state) })

  @ReactMethod
  fun getAdvertisingId(callback: Callback) {
    // The service refuses to answer on a thread that others wait for.
    thread {
      val info = runCatching { AdvertisingIdClient.getAdvertisingIdInfo(context) }.getOrNull()
      callback.invoke(info?.takeUnless { it.isLimitAdTrackingEnabled }?.id)
    }
  }

  @ReactMethod
  fun getGoogleMobileAdsVersion(callback: Callback) {
    callback.invoke(MobileAds.getVersion().toString())
  }

  @ReactMethod
  fun getPackageInfo(packageName: String, promise: Promise) {
    val result = Arguments.createMap()
    try {
      val info = context.packageManager.getPackageInfo(packageName, 0)
      result.putBoolean("installed", true)
      result.putString("packageVersion", info.versionName)
    } catch (_: PackageManager.NameNotFoundException) {
      result.putBoolean("installed", false)
    }
    promise.resolve(result)
  }

  /** Whether a web page can have cookies of its own. The app reads the answer at once. */
  @ReactMethod(isBlockingSynchronousMethod = true)
  fun hasWebProfiles(): Boolean = WebViewFeature.isFeatureSupported(WebViewFeature.MULTI_PROFILE)

  @ReactMethod
  fun getNotificationsEnabled(callback: Callback) {
    callback.invoke(NotificationManagerCompat.from(context).areNotificationsEnabled())
  }

  @ReactMethod
  fun getSystemVolume(callback: Callback) {
    val audio = context.getSystemService(Context.AUDIO_SERVICE) as AudioManager
    callback.invoke(audio.getStreamVolume(AudioManager.STREAM_MUSIC))
  }

  @ReactMethod
  fun openSetting() {
    context.startActivity(
        Intent(Settings.ACTION_APP_NOTIFICATION_SETTINGS)
            .putExtra(Settings.EXTRA_APP_PACKAGE, context.packageName)
            .addFlags(Intent.FLAG_ACTIVITY_NEW_TASK))
  }

  @ReactMethod
  fun exitApp() {
    context.currentActivity?.finishAndRemoveTask()
    exitProcess(0)
  }
}
