package com.example.zelo

import com.facebook.react.uimanager.ThemedReactContext
import com.google.android.gms.ads.MobileAds
import com.reactnativecommunity.webview.RNCWebView
import com.reactnativecommunity.webview.RNCWebViewManager

/** The package's web view, made known to the ad SDK for the ads in its pages. */
class CustomWebViewManager : RNCWebViewManager() {

  override fun getName() = "RCTCustomWebView"

  override fun createRNCWebViewInstance(context: ThemedReactContext): RNCWebView =
      super.createRNCWebViewInstance(context).also { MobileAds.registerWebView(it) }
}
