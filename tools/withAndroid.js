const { withAndroidManifest } = require('expo/config-plugins');

/** Android hides other apps from this one unless it names what it wants to open. */
const SCHEMES = [
  ...['mailto', 'tel', 'market', 'alipays', 'weixin'],
  ...['baidumap', 'amapuri', 'google.navigation', 'qqmap'],
];

/**
 * Settings of the phone that change nothing here, since the app has text sizes and languages of its own. Android
 * would close the window and open another one, and what people have typed would be gone.
 */
const IGNORED_CHANGES = ['fontScale', 'fontWeightAdjustment', 'locale', 'layoutDirection'];

/** What Android must know of the app, and app.json has no word for. */
module.exports = (config) => {
  const { EXPO_PUBLIC_FLAVOR, EXPO_PUBLIC_GOOGLE_SERVICES_FILE } = process.env;
  if (EXPO_PUBLIC_GOOGLE_SERVICES_FILE) config.android.googleServicesFile = EXPO_PUBLIC_GOOGLE_SERVICES_FILE;

  return withAndroidManifest(config, (phone) => {
    const { manifest } = phone.modResults;
    const [queries = {}, ...others] = manifest.queries ?? [];
    const intents = SCHEMES.map((scheme) => ({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': scheme } }],
    }));
    manifest.queries = [{ ...queries, intent: [...(queries.intent ?? []), ...intents] }, ...others];

    const [application] = manifest.application;
    // None of the app's languages runs from right to left.
    application.$['android:supportsRtl'] = 'false';
    // Android allows no plain http by itself, and a demo cloud in the local network has nothing else.
    if (/^(demo|test)/i.test(EXPO_PUBLIC_FLAVOR)) application.$['android:usesCleartextTraffic'] = 'true';

    const window = application.activity.find(({ $ }) => $['android:name'] === '.MainActivity').$;
    window['android:configChanges'] = [window['android:configChanges'], ...IGNORED_CHANGES].join('|');
    // The page of a chart that lies on its side turns the screen itself.
    window['android:screenOrientation'] = 'portrait';
    return phone;
  });
};
