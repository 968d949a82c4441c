import { getCurrentLanguage } from '../i18n';
import { labelled, listed, maskString, withRemark } from './texts';

jest.mock('../i18n');

test.each([
  ['13800000000', '138****0000'],
  ['abcdef@example.com', 'a****f@example.com'],
  ['abcde', '****e'],
  ['ab', '**'],
  ['@home', '****e'],
  ['', ''],
])('%s is shown as %s', (text, masked) => {
  expect(maskString(text)).toBe(masked);
});

test.each([
  ['de', 'Name: Anna', 'Anna, Emil', 'Name (neu)'],
  ['fr', 'Name\u00a0: Anna', 'Anna, Emil', 'Name (neu)'],
  ['ja', 'Name：Anna', 'Anna、Emil', 'Name（neu）'],
  ['ko', 'Name: Anna', 'Anna, Emil', 'Name (neu)'],
] as const)('puts texts together as %s does', (code, label, list, remark) => {
  jest.mocked(getCurrentLanguage).mockReturnValue(code);
  expect([labelled('Name:', 'Anna'), listed(['Anna', 'Emil']), withRemark('Name', 'neu')]).toEqual([
    label,
    list,
    remark,
  ]);
});
