import { type Hud, hudRef } from '@/core/hud';
import { en } from '@/i18n/en';
import { HouseChartParameterType } from './live/chartParameters.unused';
import {
  parseEquippedWithBatteryAnswer,
  parsePowerByGridAnswer,
  parseSolarUsageAnswer,
} from './model/answers';
import { parsePlantGridType } from './model/gridTypes';
import { getHouseKind, type HouseKind, type HouseTraits } from './model/kinds';
import { checkShouldShowNMI } from './model/nmi';
import { checkIsVaildNMI } from './model/nmi.unused';
import { type HouseRights, transformHousePermissionInfo } from './model/permissions';
import { parseBusinessRoleTypeById, parseMemberRoleTypeById } from './model/roles';
import { getBusinessCategoryTypeList } from './people/businesses';
import { checkIsNight, parseWaetherCodeByWatherPic } from './place/weather';
import { parseWeatherNameByCode } from './place/weather.unused';

const keyOf =
  (parse: (value: unknown) => { key: unknown } | null) =>
  (value: unknown): unknown =>
    parse(value)?.key ?? null;

test.each<[string, (value: unknown) => unknown, [value: unknown, found: unknown][]]>([
  [
    'grid type',
    keyOf(parsePlantGridType),
    [
      ['BATTERY_BACKUP', 'BATTERY_BACKUP'],
      ['PV_BTR_USE', 'PV_BTR_USE'],
      ['OFF_GRID', 'DISTRIBUTED_FULLY'],
      ['GRID_USE_BTR', 'DISTRIBUTED_FULLY'],
      [undefined, 'DISTRIBUTED_FULLY'],
    ],
  ],
  [
    'battery answer',
    keyOf(parseEquippedWithBatteryAnswer),
    [
      ...[1, '1', true].map((yes): [unknown, string] => [yes, '1']),
      ...[0, '0', false].map((no): [unknown, string] => [no, '0']),
      ...[undefined, null, '', 2, 'yes'].map((none): [unknown, null] => [none, null]),
    ],
  ],
  [
    'power answer',
    keyOf(parsePowerByGridAnswer),
    [
      ['OFF_GRID', 'OFF_GRID'],
      ['NO', null],
    ],
  ],
  [
    'solar answer',
    keyOf(parseSolarUsageAnswer),
    [
      ['ONLY_SALE', 'ONLY_SALE'],
      ['ONLY_SELL', null],
    ],
  ],
  [
    'member role',
    keyOf(parseMemberRoleTypeById),
    [
      [10, 1],
      ['10', 2],
      [3, 2],
      [undefined, 2],
      [0, 2],
    ],
  ],
  [
    'business role',
    keyOf(parseBusinessRoleTypeById),
    [
      [5, 1],
      [4, 2],
      [10, 2],
    ],
  ],
  [
    'weather',
    parseWaetherCodeByWatherPic,
    [
      ['snow-s', 'snow'],
      ['rainy-l', 'rainstorm'],
      ['snow', null],
    ],
  ],
  [
    'weather name',
    parseWeatherNameByCode,
    [
      ['rainy-s', en.weather_desc_5],
      ['drizzle', '--'],
      ['', '--'],
    ],
  ],
])('%s', (_name, parse, cases) => {
  expect(cases.map(([value]) => [value, parse(value)])).toEqual(cases);
});

test.each([
  ['HOUSEHOLD_CONSUMED', { chargeRatio: 10, generationRatio: 50 }, null],
  ['HOUSEHOLD_CONSUMED', { generationValue: 200, chargeRatio: 10 }, 20],
  ['HOUSEHOLD_CONSUMED', { generationValue: 200, generationRatio: 50 }, 100],
  ['HOUSEHOLD_CONSUMED', { generationValue: 200 }, 0],
  ['TO_GRID', { generationValue: 0, gridRatio: 40 }, 0],
  ['SELF_SUFFICIENT', { useValue: 50, useRatio: 20, useDischargeRatio: '40' }, 30],
  ['FROM_IMPORTED', { useValue: 50 }, 0],
] as const)('%s of %j is %p', (name, statistics, value) => {
  expect(HouseChartParameterType[name].parser?.(statistics)).toBe(value);
});

test('operators are no group of a house', () => {
  expect(getBusinessCategoryTypeList().map(({ key }) => key)).toEqual([3, 1, 4, 5]);
});

describe('rights', () => {
  const shared = { id: 7, sourceEntityType: 2 };
  const allowed = (rights: HouseRights) =>
    Object.entries(transformHousePermissionInfo(rights)).flatMap(([right, isAllowed]) =>
      isAllowed ? right : [],
    );

  test('of an own house: all of them, whatever the role says', () => {
    const rights = [null, { id: null, sourceEntityType: 1 }, { id: 0, sourceEntityType: 2 }].map(
      (entityRel) => allowed({ entityRel, roleCode: [{ code: 'OP/A1', isOn: 0 }] }),
    );
    expect(rights.map(({ length }) => length)).toEqual([11, 11, 11]);
  });

  test('of a shared house: those of the role, but never to delete or share it', () => {
    const everything = ['OP', 'OUT_FORBID', ...[1, 2, 3, 4, 5, 6, 7, 8, 9].map((n) => `OP/A${n}`)];
    const all = allowed({ entityRel: shared, roleCode: everything.map((code) => ({ code, isOn: 2 })) });
    expect(all).toHaveLength(9 + 2);
    expect(all).not.toContain('isDeleteHouseEnable');
    expect(all).not.toContain('isShareHouseEnable');
    expect(all.slice(-2)).toEqual(['isFromOuter', 'isFromUser']);
  });

  test.each([
    ...[1, 2, '1', '2', true].map((isOn) => ['OP/A1', isOn, true]),
    ...[0, '0', false, null, 3].map((isOn) => ['OP/A1', isOn, false]),
    ['UP/A1', 2, false],
  ])('%s switched to %p lets someone edit: %p', (code, isOn, isAllowed) => {
    const roleCode = [{ code: String(code), isOn }];
    expect(transformHousePermissionInfo({ entityRel: shared, roleCode }).isEditHouseEnable).toBe(isAllowed);
  });
});

describe('NMI', () => {
  const showToast = jest.fn();
  beforeEach(() => {
    showToast.mockClear();
    hudRef.current = { showToast } as unknown as Hud;
  });

  test('is required in one country only', () => {
    expect([15, '15', '015', ' 15', undefined].map(checkShouldShowNMI)).toEqual([
      true,
      true,
      false,
      false,
      false,
    ]);
  });

  test.each(['', undefined, 'ABCDEFGHIJ', '20019857328', 'QAAAVZZZZZ3', 'qaaavzzzzz3', '00000000005'])(
    '%p is valid',
    (nmi) => {
      expect([checkIsVaildNMI(nmi), showToast.mock.calls]).toEqual([true, []]);
    },
  );

  test.each([
    ['ABC123', /enter/],
    ['ABCDEFGHIJ12', /enter/],
    ['ABCDEFGHIJ-', /enter/],
    ['20019857327', /typing error/],
    ['QAAAVZZZZZA', /typing error/],
  ])('%p is wrong', (nmi, tip) => {
    expect(checkIsVaildNMI(nmi)).toBe(false);
    expect(showToast.mock.calls).toEqual([[expect.stringMatching(tip), 2000]]);
  });
});

test.each<[HouseTraits, HouseKind]>([
  [{ powerByGridAnswerKey: 'GRID', solarUsageAnswerKey: 'ONLY_SALE', gridKey: 'EXCESS' }, 'SOLAR_SALE'],
  [{ powerByGridAnswerKey: 'OFF_GRID', solarUsageAnswerKey: 'NO' }, 'GENERATOR'],
  [{ powerByGridAnswerKey: 'GRID', solarUsageAnswerKey: 'NO', gridKey: 'EXCESS' }, 'SOLAR'],
  [{ gridKey: 'DISTRIBUTED_FULLY' }, 'SOLAR_SALE'],
  [{ gridKey: 'GRID_USE_BTR' }, 'BATTERY'],
  [{ gridKey: 'OFF_GRID' }, 'OFF_GRID'],
  [{}, 'SOLAR_SALE'],
])('%j lives as %p', (traits, kind) => {
  expect(getHouseKind(traits)).toBe(kind);
});

test('night depends on the sun at the house, even that of the day before, or else on the local time', () => {
  const at = (time: string) => Date.parse(time) / 1000;
  const sun = { sunrise: at('2026-06-20T02:43Z'), sunset: at('2026-06-20T19:33Z') };
  const nightsAt = (time: string) => {
    jest.useFakeTimers({ now: Date.parse(time) });
    return [checkIsNight(sun, 'Europe/Berlin'), checkIsNight(undefined, 'Europe/Berlin')];
  };
  expect(nightsAt('2026-06-22T02:30Z')).toEqual([true, true]);
  expect(nightsAt('2026-06-22T03:00Z')).toEqual([false, true]);
  expect(nightsAt('2026-06-22T12:00Z')).toEqual([false, false]);
  expect(nightsAt('2026-06-22T19:40Z')).toEqual([true, true]);
  jest.useRealTimers();
});
