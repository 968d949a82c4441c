const { withAndroidManifest } = require('expo/config-plugins');

/** Android hides other apps from this one unless it names what it wants to open. */
const SCHEMES = [
  ...['mailto', 'tel', 'market', 'alipays', 'weixin'],
  ...['baidumap', 'amapuri', 'google.navigation', 'qqmap'],
];

module.exports = (config) =>
  withAndroidManifest(config, (phone) => {
    const { manifest } = phone.modResults;
    const [queries = {}, ...others] = manifest.queries ?? [];
    const intents = SCHEMES.map((scheme) => ({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': scheme } }],
    }));
    manifest.queries = [{ ...queries, intent: [...(queries.intent ?? []), ...intents] }, ...others];
    return phone;
  });
