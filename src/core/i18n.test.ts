import AsyncStorage from '@react-native-async-storage/async-storage';
import { StorageKeys } from '@/config/StorageKeys';
import {
  getCurrentLanguage,
  getIsFollowSystemLanguage,
  getLanguageCode4API,
  getSupportedLanguageList,
  i18nt,
  initI18n,
  interpolate,
} from './i18n';
import { getPhoneLanguages } from './phone/phoneLanguages';
import { getLanguageCode } from './settings';

jest.mock('./phone/phoneLanguages');

const startWith = async (phone: string[], stored: Record<string, unknown> = {}) => {
  jest.mocked(getPhoneLanguages).mockReturnValue(phone);
  await AsyncStorage.clear();
  for (const [key, value] of Object.entries(stored)) await AsyncStorage.setItem(key, JSON.stringify(value));
  await initI18n();
  return getCurrentLanguage();
};

const { LANGUAGE_SELECT, DEFAULT_LANGUAGE } = StorageKeys;

test.each([
  ['French in Germany', ['fr-DE'], {}, 'fr'],
  ['Dutch', ['nl-NL', 'en-GB'], {}, 'nl'],
  ['traditional Chinese', ['zh-Hant-TW'], {}, 'zh'],
  ['Catalan in Spain', ['ca-ES'], {}, 'en'],
  ['none of ours, with a former language', ['fi-FI'], { [DEFAULT_LANGUAGE]: 'de' }, 'de'],
  ['no language at all', [], {}, 'en'],
  ['a choice of the user', ['fr-FR'], { [LANGUAGE_SELECT]: 'ja' }, 'ja'],
  ['a choice stored by a former version', ['fr-FR'], { [LANGUAGE_SELECT]: { rawData: 'zh-CN' } }, 'zh'],
  ['a choice that no table has', ['de-DE'], { [LANGUAGE_SELECT]: 'xx' }, 'de'],
])('the phone speaks %s', async (_name, phone, stored, expected) => {
  expect(await startWith(phone, stored)).toBe(expected);
  expect(getLanguageCode()).toBe(expected);
  expect(getIsFollowSystemLanguage()).toBe(!(LANGUAGE_SELECT in stored) || expected === 'de');
});

test('texts come in the current language, or else in English', async () => {
  await startWith(['zh-CN']);
  expect(i18nt('cancel')).toBe('取消');
  await startWith(['sv-SE']);
  expect([i18nt('cancel'), i18nt('own_map_locate')]).toEqual(['Avbryt', 'Var är jag?']);
  expect(getLanguageCode4API()).toBe('sw');
});

test("every language has its table, and is found by the phone's main tag", async () => {
  for (const { code, desc } of getSupportedLanguageList()) {
    expect([desc, await startWith([`${code}-XX`]), i18nt('language')]).toEqual([
      desc,
      code,
      expect.anything(),
    ]);
    if (code !== 'en') expect(i18nt('cancel')).not.toBe('Cancel');
  }
});

test.each([
  ['Up to XX parameters', [10], 'Up to 10 parameters'],
  ['X1X of X2X', ['a', 'b'], 'a of b'],
  ['X2X before X1X', ['a', 'b'], 'b before a'],
  ['XX', ['$& $1'], '$& $1'],
  ['XX', [null], '-'],
  ['XX and XX', ['a'], 'a and XX'],
  ['X1X', ['a'], 'X1X'],
])('%s filled with %j', (text, values, expected) => {
  expect(interpolate(text, ...values)).toBe(expected);
});
