const { join, sep } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { findBrowserModule } = require('./tools/browserModules');

const { env } = process;
// What is built without a flavour behaves as a release. Only the bundler of developers has another default.
if (env.NODE_ENV === 'production') env.EXPO_PUBLIC_FLAVOR ||= 'release';
const isRelease = !/^(demo|test)?$/.test(env.EXPO_PUBLIC_FLAVOR ?? '');
if (isRelease) require('tsx/cjs/api').require('./tools/checkRelease.ts', __filename).checkRelease();

const config = getDefaultConfig(__dirname);
// The demo cloud, the tests and former builds live beside the app and are no part of it.
const beside = ['demo-cloud', 'e2e', 'dist', 'build/next', 'android', 'ios'].map((folder) =>
  join(__dirname, folder, sep),
);
config.resolver.assetExts.push('wasm');
config.resolver.blockList = [
  ...beside.map((path) => new RegExp(`^${path.replace(/\W/g, '\\$&')}`)),
  /\.test\.tsx?$/,
];

/** The first screens need a fifth of the English texts; the build parts them. */
const { PARTED_TEXTS } = env;
const findPartedTexts = (name) =>
  PARTED_TEXTS && name.endsWith('/i18n/english') ? { type: 'sourceFile', filePath: PARTED_TEXTS } : undefined;

/** The screens of developers and the simulated phone: nobody reaches them in a release. */
const FOR_DEVELOPERS = /\/src\/(features\/developer\/(?!screens)|core\/native\/link\/simulation)/;
const isLeftOut = ({ filePath = '' }) => isRelease && FOR_DEVELOPERS.test(filePath.replaceAll('\\', '/'));

config.resolver.resolveRequest = (context, name, platform) => {
  const replaced =
    platform === 'web' && (findPartedTexts(name) ?? findBrowserModule(name, context.originModulePath));
  const found = replaced || context.resolveRequest(context, name, platform);
  return isLeftOut(found) ? { type: 'empty' } : found;
};

// A module runs when it is first used, so that nothing runs before the first screen that it does not need.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...asked) => {
  const { transform, ...options } = await getTransformOptions(...asked);
  return { ...options, transform: { ...transform, inlineRequires: true } };
};

// Browsers have no installed app whose version could be asked for.
env.EXPO_PUBLIC_VERSION = require('./app.json').expo.version;

// Nobody can choose the test environments in a release, which anybody can read.
if (isRelease)
  for (const name of Object.keys(env)) if (/^EXPO_PUBLIC_API_(?!PRODUCT)/.test(name)) delete env[name];

// Build settings are written into the code: what was built with other ones must not be taken again.
const settings = Object.entries(env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify(settings.sort());

module.exports = config;
