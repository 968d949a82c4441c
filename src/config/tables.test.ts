import { en } from '@/i18n/en';
import { EffectActions } from './EffectActions';
import { EventNameType } from './EventNameType';
import * as enums from './enums';
import { FontStandardType, PeriodType, parseFontStandardType } from './enums';
import { getPeriodTypeByValue } from './enums/display.unused';
import { RegexRules } from './patterns';
import { routes } from './routes';
import { StorageKeys } from './StorageKeys';

test.each<[string, (string | number)[]]>([
  ['request types', Object.values(EffectActions)],
  ['usage events', Object.values(EventNameType)],
  ['storage keys', Object.values(StorageKeys)],
  ['routes', routes.map((route) => route.name)],
])('no two %s are the same', (_what, values) => {
  expect(values.filter((value, index) => values.indexOf(value) !== index)).toEqual([]);
});

test('request types and usage events keep the odd values that others expect', () => {
  expect(EffectActions.REQUEST_HOUSE_LIST).toBe('EFFECT/REQUEST_HOUSE_LIST');
  expect(EffectActions.REQUEST_PLANT_COLLECTOR_NETWORKING_INFO).toBe('EVENT_PLANT_COLLECTOR_NETWORKING_INFO');
  expect(EventNameType.LOGIN_LOGIN_BTN).toBe('login_login_btn');
  expect(EventNameType.MINE_FEEDBACK_TEXT).toBe('mine_feback_text');
});

test('every text key in a table has a text', () => {
  const { LanguageType, ...others } = enums;
  const rows = Object.values(others).flatMap((table) => Object.values(table as object));
  const fields = ['title', 'label', 'desc', 'setTitle', 'setDesc'];
  const keys = [
    ...Object.values(LanguageType).map((row) => row.name),
    ...rows.flatMap((row) => fields.map((field) => row[field] ?? '')),
  ].filter(Boolean);
  expect(keys.length).toBeGreaterThan(60);
  expect(keys.filter((key) => !Object.hasOwn(en, key))).toEqual([]);
});

test.each([
  [2, FontStandardType.NORMAL],
  ['3', FontStandardType.LARGE],
  ['maximum', FontStandardType.MAXMUM],
  [9, FontStandardType.NORMAL],
  ['', FontStandardType.NORMAL],
  [null, FontStandardType.NORMAL],
])('the font size stored as %p is found', (value, row) => {
  expect(parseFontStandardType(value)).toBe(row);
});

test('finds a period by its number only', () => {
  expect([2, '2', 5].map(getPeriodTypeByValue)).toEqual([PeriodType.Month, undefined, undefined]);
});

test.each([
  ['emailRegx', ['a+b@c.de', 'first.last@mail-host.example.com'], ['@c.de', 'a@c', 'a b@c.de', 'a@@c.de']],
  ['chineseMobileRegx', ['13800000000'], ['23800000000', '1380000000', '138000000001']],
  ['password', ['a b!"#', 'x'.repeat(50)], ['12345', 'x'.repeat(51), 'tab\tinside', '密码密码密码']],
  ['devicePassword', ['Ab12Cd34'], ['Ab12Cd3', 'Ab12Cd345', 'Ab12-d34']],
] as const)('%s accepts and refuses', (name, accepted, refused) => {
  expect(accepted.filter((text) => !RegexRules[name].test(text))).toEqual([]);
  expect(refused.filter((text) => RegexRules[name].test(text))).toEqual([]);
});
