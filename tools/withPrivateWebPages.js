const { readFile, writeFile } = require('node:fs/promises');
const { dirname, join } = require('node:path');
const { withDangerousMod } = require('expo/config-plugins');

const SOURCES = join(
  dirname(require.resolve('react-native-webview/package.json')),
  'android/src/main/java/com/reactnativecommunity/webview',
);

/** Things that the library's Android part does with every web page, and that have no option. */
const CHANGES = [
  {
    why: 'A page gets the camera unasked as soon as the app may use it: now none does.',
    file: 'RNCWebChromeClient.java',
    from: 'androidPermission = Manifest.permission.CAMERA;',
    to: 'continue; // No page needs it.',
  },
  {
    why: 'What pages have stored outlives "incognito", and so reaches the next account.',
    file: 'RNCWebViewManagerImpl.kt',
    from: 'CookieManager.getInstance().removeAllCookies(null);\n',
    to: 'CookieManager.getInstance().removeAllCookies(null); android.webkit.WebStorage.getInstance().deleteAllData()\n',
  },
];

async function change({ file, from, to }) {
  const path = join(SOURCES, file);
  const source = await readFile(path, 'utf8');
  if (source.includes(to)) return;
  if (!source.includes(from)) throw new Error(`react-native-webview has changed: look at ${file} again.`);
  await writeFile(path, source.replace(from, to));
}

const protect = () => Promise.all(CHANGES.map(change));

module.exports = (config) =>
  withDangerousMod(config, [
    'android',
    async (phone) => {
      await protect();
      return phone;
    },
  ]);

// Each installation of packages brings the originals back, and runs this file.
if (require.main === module) void protect();
