import { type Cloud, startCloud } from '../testClient';

let cloud: Cloud;
beforeAll(async () => {
  cloud = await startCloud();
  await cloud.signIn('demo@example.com');
});
afterAll(() => cloud.close());

const LAYOUT = '/maintain-s/station/layout';
const day = 'year=2026&month=12&day=9';

test('the modules of a roof add up to the output of their inverter, and a tree shades some in the afternoon', async () => {
  const { body: inverters } = await cloud.call('GET', `${LAYOUT}/device/relation/1002`);
  const { body: moments } = await cloud.call('GET', `${LAYOUT}/device/daily/1002?${day}`);
  const { deviceId, stationDeviceSnListDto: modules } = inverters[2];
  const powersAt = (hour: number) => {
    const { powerMap } = moments.find(({ seq }: { seq: number }) => seq === hour * 12 + 1);
    const all: number[] = modules.map((module: { deviceId: number }) => powerMap[module.deviceId]);
    return { all, inverter: powerMap[deviceId], open: all[0]!, shaded: all.at(-1)! };
  };
  const [noon, afternoon] = [powersAt(12), powersAt(15)];
  for (const { all, inverter } of [noon, afternoon])
    expect(Math.abs(all.reduce((sum, power) => sum + power, 0) - inverter)).toBeLessThan(all.length / 2);
  expect(noon.shaded).toBeGreaterThan(noon.open * 0.9);
  expect(afternoon.shaded).toBeLessThan(afternoon.open * 0.6);
});
