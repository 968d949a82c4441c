/** Reads the sizes as a phone does at the start, with the app in a window of that height. */
function startIn(height: number): typeof import('./metrics') {
  jest.resetModules();
  const { Dimensions } = require('react-native');
  const screen = { width: 375, height: 800, scale: 2, fontScale: 1 };
  Dimensions.set({ screen, window: { ...screen, height } });
  return require('./metrics');
}

test('a phone that starts the app in a part of its screen has texts of the usual size', () => {
  expect([startIn(800).setFontSize(14), startIn(390).setFontSize(14)]).toEqual([14.5, 14.5]);
});
