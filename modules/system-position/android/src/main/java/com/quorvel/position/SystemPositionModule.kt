package com.quorvel.position

import android.annotation.SuppressLint
import android.content.Context
import android.location.LocationManager
import android.os.CancellationSignal
import androidx.core.content.ContextCompat
import androidx.core.location.LocationManagerCompat
import expo.modules.kotlin.Promise
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class SystemPositionModule : Module() {
  @SuppressLint("MissingPermission")
  override fun definition() = ModuleDefinition {
    Name("SystemPosition")

    // The first source that knows the position answers. If none does, there is no answer.
    AsyncFunction("find") { promise: Promise ->
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      val manager = context.getSystemService(Context.LOCATION_SERVICE) as LocationManager
      val neverCancelled: CancellationSignal? = null
      var isFound = false
      for (source in manager.getProviders(true)) {
        LocationManagerCompat.getCurrentLocation(manager, source, neverCancelled, ContextCompat.getMainExecutor(context)) {
          if (it != null && !isFound) {
            isFound = true
            promise.resolve(mapOf("latitude" to it.latitude, "longitude" to it.longitude))
          }
        }
      }
    }.runOnQueue(Queues.MAIN)
  }
}
