package com.example.zelo

import com.facebook.react.uimanager.ThemedReactContext
import com.facebook.react.uimanager.ViewGroupManager
import com.facebook.react.views.view.ReactViewGroup

/** An empty view in place of one that isn't written yet: a screen can't be drawn with an unknown one. */
class PlaceholderViewManager(private val viewName: String) : ViewGroupManager<ReactViewGroup>() {

  override fun getName() = viewName

  override fun createViewInstance(reactContext: ThemedReactContext) = ReactViewGroup(reactContext)
}
