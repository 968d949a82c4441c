import { DateTime } from 'luxon';
import { setClock } from '../clock';
import { startCloud } from '../testClient';
import { refusals, silences } from '../world/orders';

const HOUSE = '1003';
const UNIT = '300101';
const EMS = `/maintain-s/station/${HOUSE}/ems/${UNIT}`;
const at = (time: string) => setClock(DateTime.fromISO(time, { zone: 'Asia/Shanghai' }).toMillis());

/** Stops the clock, because a busy machine may need long between two requests. */
const started = Date.now();
beforeAll(() => void jest.spyOn(Date, 'now').mockReturnValue(started));

let cloud: Awaited<ReturnType<typeof startCloud>>;
beforeAll(async () => {
  cloud = await startCloud();
});
afterAll(() => cloud.close());
beforeEach(async () => {
  await cloud.call('POST', '/_demo/reset');
  await cloud.signIn('demo');
  at('2026-06-22T09:00');
  // The first request for a house takes long.
  await detail();
});
afterAll(() => setClock(null));

interface Status {
  desireStatus?: { functionCode: string };
  realStatus: {
    functionCode?: string;
    executeStatus?: number;
    data: { fieldList: { storageName: string; orgValue: string }[] }[];
  };
}
const post = async (path: string, body: object) => (await cloud.call('POST', path, body)).body;
const detail = async (): Promise<Status> =>
  post('/device-s/device/detail', {
    deviceId: UNIT,
    siteId: HOUSE,
    language: 'en',
    needRealTimeDataFlag: 'true',
  });
const fieldOf = ({ realStatus }: Status, code: string) =>
  realStatus.data.flatMap(({ fieldList }) => fieldList).find(({ storageName }) => storageName === code)
    ?.orgValue;

async function publish(type: string, settings: object, mode = 'CUSTOM') {
  await post(`${EMS}/strategy`, { type, mode, strategy: { type, ...settings } });
  return post(`${EMS}/strategy/publish?strategyType=${type}&mode=${mode}`, {});
}

test('a published plan counts once the unit has accepted it, and controls the battery on its day', async () => {
  const details = [{ type: 'CHARGING', startTime: '01:00', endTime: '03:00', generationPower: '700' }];
  const answer = await publish('ELEC_COST', { cutTopStrategyList: [{ dayOfWeek: 2, details }] });
  expect(answer.recordId).toEqual(expect.any(String));
  at('2026-06-22T09:00:01');
  expect((await detail()).desireStatus?.functionCode).toBe('ELEC_COST');

  at('2026-06-22T09:00:10');
  const done = await detail();
  expect(done.desireStatus).toBeUndefined();
  expect(done.realStatus).toMatchObject({ functionCode: 'ELEC_COST', executeStatus: 666 });
  expect([fieldOf(done, '7106'), fieldOf(done, '25501')]).toEqual(['1001', '1000']);

  at('2026-06-23T01:30');
  const night = await detail();
  expect([fieldOf(night, '25501'), fieldOf(night, '6001')]).toEqual(['1001', '1001']);
});

test('orders wait for each other; some are refused, some never answered', async () => {
  refusals.current = 1;
  await publish('EMERGENCY_POWER', { reservePower: 30 });
  await publish('PERSONAL_USE', {});
  at('2026-06-22T09:00:05');
  const refused = await detail();
  expect(refused.realStatus).toMatchObject({ functionCode: 'EMERGENCY_POWER', executeStatus: 500 });
  expect(refused.desireStatus?.functionCode).toBe('PERSONAL_USE');
  at('2026-06-22T09:00:12');
  silences.current = [Number.POSITIVE_INFINITY];
  await publish('EMERGENCY_POWER', { reservePower: 30 });
  at('2026-06-22T10:00');
  expect((await detail()).desireStatus?.functionCode).toBe('EMERGENCY_POWER');
  await publish('PERSONAL_USE', {});
  expect((await detail()).desireStatus?.functionCode).toBe('PERSONAL_USE');
  at('2026-06-22T10:01');
  expect(await detail()).toMatchObject({ realStatus: { functionCode: 'PERSONAL_USE', executeStatus: 666 } });
  expect((await detail()).desireStatus).toBeUndefined();
});
