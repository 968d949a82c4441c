import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

// Finds the tables by their names. A missing translation fails the test run, but does not stop people from
// adding a text.
const catalogues = join(__dirname, '..');
const codes = readdirSync(catalogues).flatMap((name) => /^([a-z]{2})\.ts$/.exec(name)?.[1] ?? []);

const load = (code: string): Record<string, string> =>
  Object.values<Record<string, string>>(require(`./${code}`))[0] ?? {};
const placeholders = (text = '') => (text.match(/X\dX|XX/g) ?? []).sort().join();
const english = load('en');

test.each(codes)("%s has all of the app's own texts", (code) => {
  const table = load(code);
  expect(Object.keys(table).sort()).toEqual(Object.keys(english).sort());
  for (const [key, text] of Object.entries(table)) {
    expect([key, placeholders(text)]).toEqual([key, placeholders(english[key])]);
    // A single value is only filled into "XX".
    expect([key, placeholders(text)]).not.toEqual([key, 'X1X']);
    expect(text.trim()).not.toBe('');
  }
});

const { expo } = JSON.parse(readFileSync(join(catalogues, '../../app.json'), 'utf8'));
test.each(codes)("asks for the phone's permissions in %s", (code) => {
  const path: string = expo.locales[code === 'zh' ? 'zh-Hans' : code];
  const questions = JSON.parse(readFileSync(join(catalogues, '../..', path), 'utf8')).ios;
  const asked = ['Bluetooth', 'Camera', 'LocalNetwork', 'Location', 'PhotoLibrary', 'PhotoLibraryAdd'];
  const names = Object.keys(questions).map((name) => /NS(.*?)(Always|WhenInUse)?Usage/.exec(name)?.[1]);
  expect(names.sort()).toEqual(asked);
});
