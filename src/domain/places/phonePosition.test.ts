import { startApp } from '../../../demo-cloud/testApp';
import { transformLocation2AMap } from './chinaMap';
import { getPhoneLocation } from './phonePosition';

const mockFix = jest.fn();
const mockPermission = jest.fn();
jest.mock('@/core/phone/location', () => ({ wrapperedLocation: () => mockFix() }));
jest.mock('@/core/phone/permissions', () => ({
  checkAndRequestPermissionForLocation: () => mockPermission(),
}));

let app: Awaited<ReturnType<typeof startApp>>;
beforeAll(async () => {
  app = await startApp();
});
afterAll(() => app.close());
beforeEach(() => {
  app.takeRequests();
  mockPermission.mockResolvedValue(true);
});

const beijing = { latitude: 39.915, longitude: 116.404 };

test('shifts a measured position for the maps of mainland China', () => {
  const shifted = transformLocation2AMap(beijing);
  expect(shifted.longitude).toBeCloseTo(116.410244499, 8);
  expect(shifted.latitude).toBeCloseTo(39.916404282, 8);
  const outside = { latitude: 40, longitude: 72.0039 };
  expect(transformLocation2AMap(outside)).toEqual(outside);
  expect(transformLocation2AMap({ latitude: 40, longitude: 72.004 }).longitude).not.toBe(72.004);
});

test('shifts a position once, for the map and for the address, and only in mainland China', async () => {
  mockFix.mockResolvedValue(beijing);
  const answer = await getPhoneLocation();
  const shifted = transformLocation2AMap(beijing);
  expect(answer).toEqual({ isSuccess: true, data: { ...shifted, local: 1, address: expect.any(String) } });
  expect(app.takeRequests().map(({ path, query }) => [path, query['latitude'] ?? query['location']])).toEqual(
    [
      ['/region-s/area/searchAreaDetailsByLatlon', '39.915'],
      ['/amap/v3/geocode/regeo', `${shifted.longitude},${shifted.latitude}`],
    ],
  );

  const seoul = { latitude: 37.57, longitude: 126.98 };
  mockFix.mockResolvedValue({ ...seoul, local: 2, address: 'Sejong-daero' });
  expect(await getPhoneLocation()).toEqual({
    isSuccess: true,
    data: { ...seoul, local: 2, address: 'Sejong-daero' },
  });
  expect(app.takeRequests()).toHaveLength(1);
});

test('fails in the same way without the permission and without a position', async () => {
  mockFix.mockRejectedValue(new Error('no fix'));
  expect(await getPhoneLocation()).toMatchObject({ isSuccess: false });
  mockPermission.mockResolvedValue(false);
  expect(await getPhoneLocation()).toMatchObject({ isSuccess: false });
  expect(app.takeRequests()).toEqual([]);
});
