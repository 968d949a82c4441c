// Replacements for modules that the browser build does not need. Each row only applies to the listed importers,
// so that no other package is affected.
const { join } = require('node:path');

const root = join(__dirname, '..');
const NOTHING = { type: 'empty' };
const takeFile = (filePath) => ({ type: 'sourceFile', filePath });

const REPLACED = [
  {
    // The app animates no lists. Without these modules, long lists load with the first screen that has one.
    modules: ['./components/AnimatedFlatList', './components/AnimatedSectionList'],
    importers: ['node_modules/react-native-web/dist/vendor/react-native/Animated/Animated.js'],
    by: NOTHING,
  },
  {
    // No address opens a screen of the app.
    modules: [
      './getActionFromState.js',
      './getPathFromState.js',
      './getStateFromPath.js',
      './validatePathConfig.js',
    ],
    importers: ['node_modules/@react-navigation/core/lib/module/index.js'],
    by: NOTHING,
  },
  {
    // Browsers draw vectors themselves.
    modules: ['react-native-svg'],
    importers: ['node_modules/lucide-react-native/dist/esm/Icon.mjs', 'src/'],
    by: takeFile(join(root, 'src/ui/icons/browserSvg.ts')),
  },
];

/** Returns the replacement for a module that a file imports, if there is one. */
function findBrowserModule(name, importer) {
  const path = importer.slice(root.length + 1).replaceAll('\\', '/');
  return REPLACED.find(
    ({ modules, importers }) => modules.includes(name) && importers.some((start) => path.startsWith(start)),
  )?.by;
}

module.exports = { REPLACED, findBrowserModule };
