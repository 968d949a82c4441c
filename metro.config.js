const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// The demo cloud, the tests and former builds live beside the app and are no part of it.
const beside = ['demo-cloud', 'e2e', 'dist', 'android', 'ios'].map(
  (folder) => new RegExp(`^${__dirname}/${folder}/`),
);
config.resolver.blockList = [...beside, /\.test\.tsx?$/];

const { PARTED_TEXTS } = process.env;
const BROWSER = [
  ...(PARTED_TEXTS ? [[/\/i18n\/english$/, { type: 'sourceFile', filePath: PARTED_TEXTS }]] : []),
  // Animated brings animated lists along, which nothing here uses: without them the browser loads its long
  // lists with the first screen that has one.
  [/\/components\/Animated(Flat|Section)List$/, { type: 'empty' }],
  // No address leads into the app, and no header is transparent or searches.
  [/^\.\/(getStateFromPath|getPathFromState|getActionFromState|validatePathConfig)\.js$/, { type: 'empty' }],
  [/^color$|\/HeaderSearchBar\.js$/, { type: 'empty' }],
  [/^react-native-svg$/, { type: 'sourceFile', filePath: `${__dirname}/src/ui/icons/browserSvg.ts` }],
];
config.resolver.resolveRequest = (context, name, platform) => {
  const [, other] = (platform === 'web' && BROWSER.find(([pattern]) => pattern.test(name))) || [];
  return other ?? context.resolveRequest(context, name, platform);
};

// A module runs when it is first used, so that nothing runs before the first screen that it does not need.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...asked) => {
  const { transform, ...options } = await getTransformOptions(...asked);
  return { ...options, transform: { ...transform, inlineRequires: true } };
};

// Build settings are written into the code: what was built with other ones must not be taken again.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify(settings.sort());

module.exports = config;
