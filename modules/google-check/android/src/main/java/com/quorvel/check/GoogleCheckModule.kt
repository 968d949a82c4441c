package com.quorvel.check

import android.app.Application
import com.google.android.recaptcha.Recaptcha
import com.google.android.recaptcha.RecaptchaAction
import com.google.android.recaptcha.RecaptchaClient
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Coroutine
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Milliseconds, as on iPhones. By default Android has only 5 seconds, in which the client still has to get ready. */
private const val TIMEOUT = 10_000L

class GoogleCheckModule : Module() {
  private lateinit var client: RecaptchaClient

  override fun definition() = ModuleDefinition {
    Name("GoogleCheck")

    AsyncFunction("start") Coroutine { siteKey: String ->
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      client = Recaptcha.fetchClient(context.applicationContext as Application, siteKey)
    }

    AsyncFunction("execute") Coroutine { action: String ->
      client.execute(RecaptchaAction.custom(action), TIMEOUT).getOrThrow()
    }
  }
}
