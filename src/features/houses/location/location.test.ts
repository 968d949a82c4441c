import { readMapMessage } from './mapPage';
import { addArea, findOfferedArea, type RegionChain } from './regionChain';

const message = (fields: object) =>
  JSON.stringify({ type: 'locationChanged', longtitude: 151.2, latitude: -33.8, address: 'Here', ...fields });

test('a point of the map is believed only where the earth has one', () => {
  expect(readMapMessage(message({ latitude: '-33.8' }))).toEqual({
    longitude: 151.2,
    latitude: -33.8,
    address: 'Here',
  });
  const wrong = [
    message({ type: 'loaded' }),
    message({ latitude: 91 }),
    message({ longtitude: '1); steal(' }),
    message({ longtitude: null }),
    'locationChanged',
  ];
  expect(wrong.map(readMapMessage)).toEqual(wrong.map(() => null));
});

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
