const { readFile, writeFile } = require('node:fs/promises');
const { dirname, join } = require('node:path');
const {
  AndroidConfig,
  withAndroidManifest,
  withAppBuildGradle,
  withGradleProperties,
  withMainApplication,
} = require('expo/config-plugins');
const insertCode = require('./insertCode');
const writeLicences = require('./licences');

/** Android hides other apps unless the manifest lists what this one wants to open. */
const SCHEMES = [
  ...['mailto', 'tel', 'market', 'alipays', 'weixin'],
  ...['baidumap', 'amapuri', 'google.navigation', 'qqmap'],
];

/** The app works without these. Unless it says so, stores hide it from devices that lack one. */
const OPTIONAL = ['camera', 'location', 'screen.portrait', 'telephony'];

/**
 * Settings of the phone that do not affect the app, which has its own text sizes and languages. Otherwise
 * Android would open a new window after a change, and typed input would be lost.
 */
const IGNORED_CHANGES = ['fontScale', 'fontWeightAdjustment', 'locale', 'layoutDirection'];

const START = '    loadReactNative(this)\n';

const HTTP_CLIENT = 'HttpClient.java';

/** Google's reCAPTCHA needs Java classes that older phones lack. */
const JAVA_CLASSES = `android { compileOptions { coreLibraryDesugaringEnabled true } }
dependencies { coreLibraryDesugaring 'com.android.tools:desugar_jdk_libs:2.1.4' }

`;
const DEPENDENCIES = 'dependencies {\n    // The version of react-native';

const withJavaClasses = (config) =>
  withAppBuildGradle(config, (phone) => {
    insertCode(phone.modResults, JAVA_CLASSES, DEPENDENCIES);
    return phone;
  });

/** Expo's project has half of the second value, in which the last check of a release can run out of memory. */
const MEMORY = '-Xmx2048m -XX:MaxMetaspaceSize=1024m';

const withMemory = (config) =>
  withGradleProperties(config, (phone) => {
    AndroidConfig.BuildProperties.updateAndroidBuildProperty(phone.modResults, 'org.gradle.jvmargs', MEMORY);
    return phone;
  });

const withHttpClient = (config) =>
  withMainApplication(config, async (phone) => {
    const { modResults } = phone;
    const source = await readFile(join(__dirname, HTTP_CLIENT), 'utf8');
    const code = source.replace('com.quorvel.smart', phone.android.package);
    await writeFile(join(dirname(modResults.path), HTTP_CLIENT), code);
    writeLicences(join(phone.modRequest.platformProjectRoot, 'app/src/main/assets'));
    insertCode(modResults, '    HttpClient.setUp()\n', START);
    return phone;
  });

/** Settings for Android that app.json does not support. */
module.exports = (config) => {
  const { EXPO_PUBLIC_FLAVOR, EXPO_PUBLIC_GOOGLE_SERVICES_FILE } = process.env;
  if (EXPO_PUBLIC_GOOGLE_SERVICES_FILE) config.android.googleServicesFile = EXPO_PUBLIC_GOOGLE_SERVICES_FILE;

  return withAndroidManifest(withMemory(withJavaClasses(withHttpClient(config))), (phone) => {
    const { manifest } = phone.modResults;
    const [queries = {}, ...others] = manifest.queries ?? [];
    const intents = SCHEMES.map((scheme) => ({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': scheme } }],
    }));
    manifest.queries = [{ ...queries, intent: [...(queries.intent ?? []), ...intents] }, ...others];
    manifest['uses-feature'] = OPTIONAL.map((feature) => ({
      $: { 'android:name': `android.hardware.${feature}`, 'android:required': 'false' },
    }));

    const [application] = manifest.application;
    // None of the app's languages runs from right to left.
    application.$['android:supportsRtl'] = 'false';
    // Android blocks plain http by default, but a demo cloud in the local network has nothing else.
    if (/^(demo|test)/i.test(EXPO_PUBLIC_FLAVOR)) application.$['android:usesCleartextTraffic'] = 'true';

    const window = application.activity.find(({ $ }) => $['android:name'] === '.MainActivity').$;
    window['android:configChanges'] = [window['android:configChanges'], ...IGNORED_CHANGES].join('|');
    // The page with the landscape chart rotates the screen itself.
    window['android:screenOrientation'] = 'portrait';
    return phone;
  });
};
