import { addArea, findOfferedArea, hasIds, type RegionChain } from './regionChain';

const area = (id: number, parentId: number, level: number, totalLevel: number) => ({
  id,
  parentId,
  level,
  totalLevel,
  name: String(id),
});
const [germany, bavaria, munich, augsburg] = [
  area(1, 0, 1, 3),
  area(2, 1, 2, 3),
  area(3, 2, 3, 3),
  area(4, 2, 3, 3),
];
const malta = area(9, 0, 1, 1);

test.each<[string, RegionChain, RegionChain[number], RegionChain, offered: number | string]>([
  ['a country', [], germany!, [germany!], 1],
  ['an area below', [germany!], bavaria!, [germany!, bavaria!], 2],
  ['the last level', [germany!, bavaria!], munich!, [germany!, bavaria!, munich!], 2],
  ['a neighbour', [germany!, bavaria!, munich!], augsburg!, [germany!, bavaria!, augsburg!], 2],
  ['a country without areas, which is the choice itself', [germany!, bavaria!], malta, [malta], '0'],
  ['what lies elsewhere', [germany!], munich!, [germany!], 1],
])('%s takes its place in the chain', (_name, chain, added, result, offered) => {
  expect(addArea(chain, added)).toEqual(result);
  expect(findOfferedArea(result)).toBe(offered);
});

test('recognises the region of a house, also where levels are missing', () => {
  const none = { level2: null, level3: null, level4: null, level5: null };
  const stored = { nationId: '1', level1: 2, ...none };
  expect([germany!, bavaria!, munich!].map((_, last, all) => hasIds(all.slice(0, last + 1), stored))).toEqual(
    [false, true, false],
  );
});
