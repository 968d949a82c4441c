import {
  arrayUnique,
  differenceValues,
  duplicatedValues,
  findValueOfNumberInIndex,
  isEmptyArray,
  isNullOrEmptyArray,
  sortAndUnique,
} from './lists.unused';

test('empty lists and missing values', () => {
  expect([null, 'text', [], [0]].map(isNullOrEmptyArray)).toEqual([true, true, true, false]);
  expect(() => isEmptyArray(null)).toThrow(new TypeError(' params is null, or not array'));
});

test('distinct, common and missing values keep their order', () => {
  expect(differenceValues([1, 1, 2, 3], [3])).toEqual([1, 2]);
  expect(duplicatedValues([1, 1, 2, 3], [3, 1])).toEqual([1, 3]);
  expect(arrayUnique([{ id: 1 }, { id: '1' }, { id: 2 }], 'id')).toEqual([{ id: 1 }, { id: 2 }]);
  expect([findValueOfNumberInIndex(1203, 4), findValueOfNumberInIndex(1203, 5)]).toEqual(['3', undefined]);
});

test('sorts a copy and drops repeated keys', () => {
  const list = [3, 1, 2, 1];
  expect(
    sortAndUnique(
      list,
      (a, b) => a - b,
      (item, index, sorted) => item !== sorted[index - 1],
    ),
  ).toEqual([1, 2, 3]);
  expect(list).toEqual([3, 1, 2, 1]);
});
