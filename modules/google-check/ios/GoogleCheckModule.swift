import ExpoModulesCore
import RecaptchaEnterprise

public class GoogleCheckModule: Module {
  private var client: RecaptchaClient?

  public func definition() -> ModuleDefinition {
    Name("GoogleCheck")

    AsyncFunction("start") { (siteKey: String, promise: Promise) in
      Recaptcha.fetchClient(withSiteKey: siteKey) { client, error in
        self.client = client
        if let error = error {
          promise.reject(error)
        } else {
          promise.resolve()
        }
      }
    }

    AsyncFunction("execute") { (action: String, promise: Promise) in
      self.client?.execute(withAction: RecaptchaAction(customAction: action)) { token, error in
        if let error = error {
          promise.reject(error)
        } else {
          promise.resolve(token ?? "")
        }
      }
    }
  }
}
