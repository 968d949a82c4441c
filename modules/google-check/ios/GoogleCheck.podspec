Pod::Spec.new do |s|
  s.name = 'GoogleCheck'
  s.version = '1.0.0'
  s.summary = "Runs Google's reCAPTCHA"
  s.author = 'Quorvel'
  s.homepage = 'https://localhost'
  s.license = 'UNLICENSED'
  s.platforms = { :ios => '16.4' }
  s.source = { :git => '' }
  s.static_framework = true
  s.dependency 'ExpoModulesCore'
  s.dependency 'RecaptchaEnterprise', '~> 18.9.0'
  # The one above needs this one as a Swift module. Expo only makes modules of what is named here.
  s.dependency 'RecaptchaInterop'
  s.source_files = '*.swift'
end
