import { addAlphaToColor, getContrast, READABLE, toInk, toReadable } from './colors';
import { DarkAppColor, LightAppColor } from './palettes';

test.each([
  ['#048FFF', 30, '#048FFF4c'],
  ['#048FFF', 100, '#048FFFff'],
  ['#048FFF66', 50, '#048FFF33'],
  ['rgb(1, 2, 3)', 50, 'rgb(1, 2, 3)'],
  [undefined, 50, undefined],
])('%s at %i per cent is %s', (color, percent, result) => {
  expect(addAlphaToColor(color, percent)).toBe(result);
});

test.each([
  ['light', LightAppColor],
  ['dark', DarkAppColor],
])('texts and signs can be read on every ground of the %s style', (_name, palette) => {
  const grounds = ['card_bg_1', 'card_bg_2', 'card_bg_pop', 'background_default', 'button_grey'] as const;
  const colors = [
    'text_supplementary',
    'text_tips',
    'mainTheme',
    'status_success',
    'status_warning',
  ] as const;
  const faint = colors.flatMap((color) =>
    grounds.filter((ground) => getContrast(toInk(palette[color], palette), palette[ground]) < READABLE),
  );
  expect(faint).toEqual([]);
});

test.each([
  ['white on a light page, meant for a filled ground', '#FFFFFF', '#F2F2F2'],
  ['a colour that stands out already', '#1F252C', '#F2F2F2'],
  ['another notation', 'transparent', '#F2F2F2'],
])('%s stays', (_case, color, ground) => {
  expect(toReadable(color, ground)).toBe(color);
});
