import { fromList, fromPage, toRecords, toYesOrNo } from './json';

const readList = fromList(toRecords);
const readPage = fromPage((answer) => toRecords((answer as { data: unknown }).data));

test('lists are read without what does not belong there, and nothing is an empty one', () => {
  expect(readList([{ a: 1 }, null, 'b'])).toEqual([{ a: 1 }]);
  expect([null, '', {}].map(readList)).toEqual([[], [], []]);
  expect(readPage({ total: 2, data: [null, { a: 1 }] })).toEqual([{ a: 1 }]);
  expect(readPage({ total: 0, data: null })).toEqual([]);
});

test('only yes and no answer whether something is so', () => {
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

test('whatever is no list is no answer', () => {
  for (const answer of ['text', 7, { code: 'DB_EXCEPTION' }])
    expect(() => readList(answer)).toThrow('Unexpected');
  for (const answer of ['text', [], {}, null, { data: 'text' }])
    expect(() => readPage(answer)).toThrow('Unexpected');
});
