package com.example.zelo

import android.annotation.SuppressLint
import android.provider.Settings
import com.facebook.react.bridge.ReactApplicationContext
import com.facebook.react.bridge.ReactContextBaseJavaModule

class AndroidStorageModule(context: ReactApplicationContext) : ReactContextBaseJavaModule(context) {

  override fun getName() = "AndroidStorage"

  @SuppressLint("HardwareIds")
  override fun getConstants(): Map<String, Any> =
      mapOf(
          "DEVICE_ID" to
              Settings.Secure.getString(
                  reactApplicationContext.contentResolver, Settings.Secure.ANDROID_ID),
          "APP_VERSION" to BuildConfig.VERSION_NAME,
          "BUILD_NUMBER" to BuildConfig.VERSION_CODE,
      )
}
