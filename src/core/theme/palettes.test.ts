import { DarkAppColor, LightAppColor } from './palettes';

test.each([
  ['c2CB715', '#2CB715'],
  ['c2CB715_10', '#2CB7151A'],
  ['textColor262729_65', '#262729A6'],
  ['fEA5514_40', '#EA551466'],
  ['es96E2A219', '#96E2A219'],
  ['barColorEFEFF1', '#EFEFF1'],
  ['tFD5E55', '#FD5E55'],
  ['chargeDischargeRatioFCD462', '#FCD462'],
  ['chartEAEAF1', '#EAEAF1'],
] as const)('%s spells %s in both palettes', (name, color) => {
  expect([LightAppColor[name], DarkAppColor[name]]).toEqual([color, color]);
});

test('both palettes have a colour for every name', () => {
  expect(Object.keys(DarkAppColor)).toEqual(Object.keys(LightAppColor));
  const isColor = /^(#([0-9A-Fa-f]{6}|[0-9A-Fa-f]{8})|rgba?\([\d, .]+\)|white|transparent|)$/;
  for (const palette of [LightAppColor, DarkAppColor]) {
    const { chartColorList, powerAnalysis, ...colors } = palette;
    const wrong = [...Object.values(colors), ...chartColorList, ...Object.values(powerAnalysis)].filter(
      (color) => !isColor.test(color),
    );
    expect(wrong).toEqual([]);
  }
});

test('the dark palette has light texts on dark surfaces', () => {
  expect([LightAppColor.text_headline, DarkAppColor.text_headline]).toEqual(['#1F252C', '#FFFFFF']);
  expect([LightAppColor.chartA2A2A2, DarkAppColor.chartA2A2A2]).toEqual(['#A2A2A2', '#4D4D54']);
});
