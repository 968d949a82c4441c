// What the browser build takes in place of modules that it can do without. Each row counts for the named
// importers alone, so that no other package loses anything by the way.
const { join } = require('node:path');

const root = join(__dirname, '..');
const NOTHING = { type: 'empty' };
const takeFile = (filePath) => ({ type: 'sourceFile', filePath });

const REPLACED = [
  {
    // Nothing here animates a list. Without them, long lists load with the first screen that has one.
    modules: ['./components/AnimatedFlatList', './components/AnimatedSectionList'],
    importers: ['node_modules/react-native-web/dist/vendor/react-native/Animated/Animated.js'],
    by: NOTHING,
  },
  {
    // No address leads into the app.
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

/** The module that a file of the project gets for the name that it imports, where that is another one. */
function findBrowserModule(name, importer) {
  const path = importer.slice(root.length + 1);
  return REPLACED.find(
    ({ modules, importers }) => modules.includes(name) && importers.some((start) => path.startsWith(start)),
  )?.by;
}

module.exports = { REPLACED, findBrowserModule };
