import { typeAddress } from '../location/address';
import { EMPTY, type HouseDraft, takeFix, takeFoundRegion, takePlace, takeRegion } from './draft';

const area = (id: number, name: string, latitude?: string) => ({ id, name, latitude, longitude: latitude });
const china = [area(44, 'China', '35')];
const germany = [area(1, 'Germany', '51'), area(2, 'Berlin', '52')];
const fix = { latitude: 48, longitude: 11, address: 'Found 1', local: 2 };
const here = { latitude: 1, longitude: 2 };

type Step = (draft: HouseDraft) => Partial<HouseDraft>;
const pick = takeRegion(china);
const found = (text: string) => ({ text, isTyped: false });
const typed = typeAddress('Typed 1');
const place = takePlace({ address: found('Map 1'), moved: here });
const locate: Step[] = [takeFix(fix), takeFoundRegion(fix, germany)];

test.each<[string, Step[], Partial<HouseDraft>]>([
  [
    'the phone fills in what is empty',
    locate,
    { region: germany, address: found('Found 1'), position: { latitude: 48, longitude: 11 } },
  ],
  [
    'a late fix changes nothing that was picked',
    [pick, ...locate],
    { region: china, address: found(''), position: { latitude: 35, longitude: 35 } },
  ],
  [
    'nor does a region that comes after a move',
    [locate[0]!, place, locate[1]!],
    { region: [], position: here },
  ],
  [
    'the region follows the map',
    [...locate, place, takeFoundRegion(here, china)],
    { region: china, address: found('Map 1'), position: here },
  ],
  [
    'unless there is none, as on water',
    [...locate, () => ({ position: here }), takeFoundRegion(here, [])],
    { region: germany, position: here },
  ],
  [
    'unless it was picked; then the place stays where it was put',
    [pick, place, takeFoundRegion(here, germany), pick],
    { region: china, position: here },
  ],
  [
    'what the phone has found is gone with another region',
    [...locate, pick],
    { region: china, address: found(''), position: { latitude: 35, longitude: 35 } },
  ],
  [
    'but stays with the same one',
    [...locate, takeRegion([...germany])],
    { address: found('Found 1'), position: { latitude: 48, longitude: 11 } },
  ],
  [
    'a typed address stays wherever the house goes',
    [() => ({ address: typed }), ...locate, pick],
    { address: typed },
  ],
  [
    'an address alone moves nothing',
    [pick, takePlace({ address: typed })],
    { region: china, address: typed, isPlaced: false },
  ],
])('%s', (_name, steps, result) => {
  let draft = EMPTY;
  for (const step of steps) draft = { ...draft, ...step(draft) };
  expect(draft).toMatchObject(result);
});
