package com.example.zelo

import com.facebook.react.ReactPackage
import com.facebook.react.bridge.NativeModule
import com.facebook.react.bridge.ReactApplicationContext
import com.facebook.react.uimanager.ViewManager

/** The host's own modules and views. Those that aren't written yet join or replace these. */
class ZeloPackage : ReactPackage {

  @Suppress("OVERRIDE_DEPRECATION")
  override fun createNativeModules(reactContext: ReactApplicationContext): List<NativeModule> =
      listOf(AndroidStorageModule(reactContext), AndroidAppModule(reactContext))

  override fun createViewManagers(
      reactContext: ReactApplicationContext
  ): List<ViewManager<in Nothing, in Nothing>> =
      listOf(
          CustomWebViewManager(),
          PlaceholderViewManager("RNZeloVideoView"),
          PlaceholderViewManager("AndroidBannerAdView"),
          PlaceholderViewManager("AndroidPOBBannerAdView"),
          PlaceholderViewManager("TPAndroidBannerAdView"),
      )
}
