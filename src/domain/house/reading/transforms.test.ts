import { DecimalPointType } from '@/config/enums';
import { setGlobalDecimalPointType } from '@/core/settings';
import { transformHouseBasicInfo, transformHouseDetailInfo, transformHouseList } from './transforms';

const WINTER = new Date('2025-01-15T12:00:00Z');
beforeAll(() => void jest.useFakeTimers({ now: WINTER }));
afterAll(() => void jest.useRealTimers());

/** 2024-06-30 23:30 in Berlin, in summer time. */
const SUMMER_NIGHT = 1719783000;

test('an empty answer is an empty list, and an empty row has its defaults', () => {
  expect(transformHouseList(undefined)).toEqual({ total: 0, list: [] });
  expect(transformHouseList({ data: [{}] }).list[0]).toMatchObject({
    houseId: null,
    timezone: 'PRC',
    gridType: { key: 'DISTRIBUTED_FULLY' },
    type: { key: 'HOUSE_ROOF' },
    networkStatus: { key: 'ALL_OFFLINE' },
    createdDate: null,
    entityRel: null,
    permission: { isDeleteHouseEnable: true },
  });
});

test('the list and the basic record know all nine grid types, the detail only those of the forms', () => {
  const station = { gridInterconnectionType: 'GRID_USE_BTR', networkStatus: 'NORMAL' };
  const [row] = transformHouseList({ data: [{ station }] }).list;
  const keys = [row, transformHouseBasicInfo(station), transformHouseDetailInfo({ station })];
  expect(keys.map((each) => each?.gridType.key)).toEqual([
    'GRID_USE_BTR',
    'GRID_USE_BTR',
    'DISTRIBUTED_FULLY',
  ]);
  expect(row?.networkStatus.key).toBe('NORMAL');
  expect(transformHouseBasicInfo({ gridInterconnectionType: '' }).gridType.key).toBe('');
});

test.each([
  [SUMMER_NIGHT, 'Europe/Berlin', '2024/06/30 UTC+01:00'],
  [SUMMER_NIGHT, undefined, '2024/07/01 UTC+08:00'],
  [SUMMER_NIGHT, 'America/St_Johns', '2024/06/30 UTC-03:30'],
  [0, 'Europe/Berlin', null],
  [undefined, 'Europe/Berlin', null],
  [1e300, 'Europe/Berlin', null],
])('a house created at %p in %p shows %p', (createdDate, timezone, shown) => {
  expect(transformHouseBasicInfo({ createdDate, region: { timezone } }).createdDate).toBe(shown);
});

test.each([
  [{ name: 'Clara', email: 'c@example.com' }, 'Clara'],
  [{ name: '', email: 'c@example.com' }, 'c@example.com'],
  [{ countryCode: 49, phoneNumber: '170' }, '49-170'],
  [{ phoneNumber: '170' }, null],
  [undefined, null],
])('the creator %j is called %p', (creatorUser, createdBy) => {
  expect(transformHouseDetailInfo({ creatorUser }).createdBy).toBe(createdBy);
});

test('a person who created the house is its creator, an organisation is not', () => {
  const createdBy = (creatorOrganizationId?: unknown) =>
    transformHouseDetailInfo({ creatorUser: { id: 5 }, station: { creatorOrganizationId } }).creatorInfo;
  expect([0, '0'].map((id) => createdBy(id)?.role.key)).toEqual([0, 0]);
  expect([7, undefined, null].map(createdBy)).toEqual([null, null, null]);
});

test("shows a price with the user's separator, and keeps the original", () => {
  setGlobalDecimalPointType(DecimalPointType.COMMA);
  const answer = { finance: { currency: 'EUR', mergeElectricPrice: 0.25 } };
  const { priceInfo, originData } = transformHouseDetailInfo(answer);
  setGlobalDecimalPointType(DecimalPointType.PERIOD);
  expect(priceInfo).toEqual({ currency: 'EUR', priceOrigin: '0.25', price: '0,25' });
  expect(originData).toBe(answer);
});

test('the start of operation is a day, or unknown', () => {
  const startedAt = (startOperatingTime: unknown) =>
    transformHouseDetailInfo({ station: { startOperatingTime } }).productionDate;
  expect([SUMMER_NIGHT, 0, null, 1e300].map(startedAt)).toEqual([
    new Date(SUMMER_NIGHT * 1000),
    null,
    null,
    null,
  ]);
});
