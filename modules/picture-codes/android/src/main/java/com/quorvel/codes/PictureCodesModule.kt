package com.quorvel.codes

import android.net.Uri
import com.google.mlkit.vision.barcode.BarcodeScannerOptions
import com.google.mlkit.vision.barcode.BarcodeScanning
import com.google.mlkit.vision.barcode.common.Barcode
import com.google.mlkit.vision.common.InputImage
import expo.modules.kotlin.Promise
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.exception.toCodedException
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class PictureCodesModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("PictureCodes")

    AsyncFunction("read") { path: Uri, promise: Promise ->
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      val options = BarcodeScannerOptions.Builder()
        .setBarcodeFormats(Barcode.FORMAT_QR_CODE, Barcode.FORMAT_EAN_13, Barcode.FORMAT_CODE_128)
        .build()
      BarcodeScanning.getClient(options).process(InputImage.fromFilePath(context, path))
        .addOnSuccessListener { promise.resolve(it.firstOrNull()?.rawValue) }
        .addOnFailureListener { promise.reject(it.toCodedException()) }
    }
  }
}
