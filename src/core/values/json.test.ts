import { fromList, fromPage, fromRecord, toRecord, toRecords, toYesOrNo } from './json';

const readList = fromList(toRecords);
const readPage = fromPage((answer) => toRecords((answer as { data: unknown }).data));

test('drops everything from a list that does not belong there; an empty answer is an empty list', () => {
  expect(readList([{ a: 1 }, null, 'b'])).toEqual([{ a: 1 }]);
  expect([null, '', {}].map(readList)).toEqual([[], [], []]);
  expect(readPage({ total: 2, data: [null, { a: 1 }] })).toEqual([{ a: 1 }]);
  expect([{ total: 0, data: null }, { total: 0 }].map(readPage)).toEqual([[], []]);
});

test('a yes-or-no question accepts only yes and no', () => {
  expect([true, 'true', 1, false, 'false', '0'].map(toYesOrNo)).toEqual([
    true,
    true,
    true,
    false,
    false,
    false,
  ]);
  for (const answer of ['maybe', '', null, {}, 7]) expect(() => toYesOrNo(answer)).toThrow('Unexpected');
});

test('an answer that is no list fails', () => {
  for (const answer of ['text', 7, { code: 'DB_EXCEPTION' }])
    expect(() => readList(answer)).toThrow('Unexpected');
  for (const answer of ['text', [], {}, null, { data: 'text' }])
    expect(() => readPage(answer)).toThrow('Unexpected');
});

test("an answer that is no record fails, such as a proxy's message; an empty one has no fields", () => {
  const readRecord = fromRecord(toRecord);
  expect([{ a: 1 }, null, '', {}].map(readRecord)).toEqual([{ a: 1 }, {}, {}, {}]);
  for (const answer of ['upstream connect error', 7, []])
    expect(() => readRecord(answer)).toThrow('Unexpected');
});
