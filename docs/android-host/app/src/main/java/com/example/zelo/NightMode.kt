package com.example.zelo

import android.content.Context
import androidx.appcompat.app.AppCompatDelegate

/**
 * The reader's own choice of dark or light. The app sets it only once it runs: by then the window has its background,
 * and the first web view gives the window the system's scheme again.
 */
object NightMode {

  private const val MODE = "mode"

  private fun preferences(context: Context) =
      context.getSharedPreferences("nightMode", Context.MODE_PRIVATE)

  /** Before the first activity is made. */
  fun restore(context: Context) {
    AppCompatDelegate.setDefaultNightMode(
        preferences(context).getInt(MODE, AppCompatDelegate.MODE_NIGHT_FOLLOW_SYSTEM))
  }

  fun save(context: Context) {
    preferences(context).edit().putInt(MODE, AppCompatDelegate.getDefaultNightMode()).apply()
  }
}
