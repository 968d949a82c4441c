import { EffectActions } from '@/config/EffectActions';
import { PeriodType } from '@/config/enums';
import { type Hud, hudRef } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { watchElecSettingsEffect } from '@/domain/tariffs/effects';
import { startApp } from '../../../demo-cloud/testApp';
import { watchSmartEffect } from './effects';
import { transformSmartLogList } from './transforms';

let app: Awaited<ReturnType<typeof startApp>>;
const showToast = jest.fn();
beforeAll(async () => {
  watchSmartEffect();
  watchElecSettingsEffect();
  app = await startApp();
});
afterAll(() => app.close());
beforeEach(async () => {
  await app.call('POST', '/_demo/reset');
  await app.enter('demo@example.com');
  hudRef.current = { showToast, startLoading() {}, stopLoading() {} } as unknown as Hud;
  showToast.mockClear();
  app.takeRequests();
});

const berlin = { houseId: '1001' };
const cabin = { houseId: '1003' };
const unit = { ...cabin, deviceId: '300101' };
const prices = { highThreshold: 0.4, lowThreshold: 0.25 };
const date = { year: 2026, month: 2, day: 10 };
const savings = { ...berlin, currentData: date, earningsType: 1 };
const tariff = { templateId: '4001', houseId: '1001', templateSource: '2' };

test.each([
  [EffectActions.REQUEST_SMART_PROTOCOL_LIST, { colorMode: '1' }, expect.any(Array)],
  [EffectActions.REQUEST_SMART_AGREE_PROTOCOL, { protocolIdList: [], userId: 7 }, []],
  [EffectActions.REQUEST_SMART_ENABLE, berlin, { isUserSmartModeOn: false }],
  [EffectActions.REQUEST_DEVICE_SMART_MODE, unit, null],
  [EffectActions.REQUEST_SWITCH_HOUSE_SMART_MODE, { ...cabin, isEnable: true }, {}],
  [EffectActions.REQUEST_SMART_DEVICE_LIST, cabin, [{ deviceId: 300101, selected: false }]],
  [EffectActions.REQUEST_UPDATE_SMART_DEVICE_LIST, { ...cabin, deviceIdList: ['300101'] }, {}],
  [EffectActions.REQUEST_SMART_MODE_DEVICE_SCHEDULE, unit, { isSelfConsumption: false }],
  [EffectActions.REQUEST_SMART_RELOAD_INFO, cabin, { loadType: 'BASE_METER' }],
  [EffectActions.REQUEST_UPDATE_SMART_RELOAD_INFO, { ...cabin, loadType: 'BASE_USER' }, {}],
  [EffectActions.REQUEST_TARIFF_MODE_THRESHOLD, cabin, { priceUnit: 'EUR' }],
  [EffectActions.REQUEST_UPDATE_TARIFF_MODE_THRESHOLD, { ...cabin, ...prices }, {}],
  [
    EffectActions.REQUEST_TARIFF_MODE_PREVIEW,
    { ...berlin, ...prices },
    {
      scheduleList: expect.arrayContaining([
        expect.objectContaining({ chargeStateKey: 'CHARGING', start: 0, end: 360, timePeriod: 'AM' }),
      ]),
    },
  ],
  [EffectActions.REQUEST_SMART_POWER_CHART, { ...berlin, ...date }, { actual: expect.any(Array) }],
  [EffectActions.REQUEST_SMART_LOG_REPORT, { ...berlin, date: '2026-02-10', page: 1 }, []],
  [EffectActions.REQUEST_SMART_TODAY_SAVINGS, berlin, {}],
  [EffectActions.REQUEST_SMART_EXPECT_SAVINGS, { ...berlin, startDate: '20260210', endDate: '20260216' }, {}],
  [EffectActions.REQUEST_SMART_SAVINGS, { ...savings, periodType: PeriodType.Week }, { code: 200 }],

  [EffectActions.REQUEST_ELEC_COUNTRY_LIST, {}, [{ name: 'Germany' }]],
  [EffectActions.REQUEST_ELEC_RETAILER_LIST, { countryId: '15' }, [{ retailer: 'Velmora' }]],
  [EffectActions.REQUEST_ELEC_POLICY_LIST, { retailer: 'Velmora', chargeType: '3' }, [{ id: '4004' }]],
  [
    EffectActions.REQUEST_PLANT_VALID_TARIFF_TEMPLATE_DETAIL,
    { stationId: '1001', date: '20260210' },
    { templateSource: '2' },
  ],
  [EffectActions.REQUEST_TARIFF_HISTORY, { ...berlin, date }, { id: '4001' }],
  [EffectActions.REQUEST_REBIND_TARIFF, { ...berlin, newTemplateId: '4004', newTemplateSource: '2' }, {}],
  [EffectActions.REQUEST_UNBIND_TARIFF, tariff, {}],
  [EffectActions.REQUEST_ADD_TARIFF, { ...berlin, priceJson: [{ price: 0.3 }] }, { id: '5001' }],
] as const)('the service takes and answers %s', async (type, payload, data) => {
  const answer = await app.ask(type, payload as never);
  expect(app.takeRequests().flatMap(({ problem }) => problem ?? [])).toEqual([]);
  expect(answer).toMatchObject({ isSuccess: true, data });
});

test.each([
  ['SMART_LOAD_EMPTY', true, 4, []],
  ['NOT_STATION_CREATOR', true, 5, [i18nt('smart_publicize_11')]],
  ['constructor', true, 5, [i18nt('errorutils_0')]],
  ['NOT_STATION_CREATOR', false, 5, []],
])('a refused switch (%s, on: %s) says why: %s', async (code, isEnable, outcome, toasts) => {
  app.plan('*/enable/station', { status: 412, body: { code } });
  const answer = await app.ask(EffectActions.REQUEST_SWITCH_HOUSE_SMART_MODE, { ...cabin, isEnable });
  expect(answer).toEqual({ isSuccess: false, data: outcome });
  expect(showToast.mock.calls.map(([text]) => text)).toEqual(toasts);
});

test('requests that the service does not support fail, and nothing is sent', async () => {
  const answers = await Promise.all([
    app.ask(EffectActions.REQUEST_TARIFF_DETAIL_BATCH, { templateList: [1] }),
    app.ask(EffectActions.REQUEST_SMART_SAVINGS, { ...savings, periodType: PeriodType.Day }),
  ]);
  expect(answers.map(({ isSuccess }) => isSuccess)).toEqual([false, false]);
  expect(app.takeRequests()).toEqual([]);
});

test('the log names the unit and the prices, and leaves out unknown values', () => {
  const record = {
    emsSn: 'GX4',
    createdDate: 0,
    stationConfig: { highElecPrice: 0.4, lowElecPrice: 0.2, priceUnit: 'EUR' },
  };
  const read = (type: string, status: string) =>
    transformSmartLogList({ data: [{ ...record, type, status }] })[0];
  expect(read('SMART_MODE_PRICE', 'PLAN_FAILED')).toMatchObject({
    content: 'Strategy Generation for GX4 Device Failed',
    isSuccess: false,
    time: '',
    hasMoreInfo: true,
  });
  expect(read('SMART_MODE_PRICE', 'STATION_ELEC_PRICE_CHANGE')?.content).toContain(
    '0.4EUR, Low Price Set to 0.2EUR',
  );
  expect(read('SMART_MODE', 'STATION_ELEC_PRICE_CHANGE')).toMatchObject({ content: '', hasMoreInfo: false });
});
