import { i18nt } from '@/core/i18n';
import { parseMeterPhaseTitleWithType } from './meter/model.unused';
import * as meter from './meter/transforms';
import { readDeviceDetail } from './model/readRecords';
import { toData } from './model/testFields';
import * as socket from './socket/transforms';
import { noDeviceInfo } from './values/reports';

test.each([
  [{ Pt1: '-350' }, { gridPower: -350, flowDirection: 'purchasing' }],
  [{ Pt1: '12' }, { gridPower: 12, flowDirection: 'grid' }],
  [{ Pt1: '0' }, { gridPower: 0, flowDirection: 'static' }],
  [{ Pt1: '--' }, { gridPower: null, flowDirection: 'static' }],
  [{ 14609: '1000' }, { gridPower: null, flowDirection: null }],
  [{ 2086: '-4.2' }, { phaseACurrent: 4.2 }],
  [
    { Etdy_pos1: '--', Etdy_neg1: '3.5' },
    { dayElecBuyValue: null, dayElecSellValue: 3.5 },
  ],
  [
    { 2091: '7', Etdy_neg_CT3: '1' },
    { phaseCGridPower: 7, phaseCDayElecSellValue: 1 },
  ],
])('a meter reads %j', (values, measured) =>
  expect(meter.transformFieldListData(toData(values))).toMatchObject(measured),
);

test('uses the later of two fields with the same code', () =>
  expect(meter.transformFieldListData([...toData({ Pt1: 1 }), ...toData({ Pt1: 2 })]).gridPower).toBe(2));

test('a pending order shows in its own setting, never in measured values', () => {
  const info = (functionCode: string) => ({
    ...noDeviceInfo,
    ...readDeviceDetail({
      realStatus: { collectionTime: 1, data: toData({ 7133: '1001', 7155: '1001', Pt1: 5, 24002: 60 }) },
      desireStatus: { functionCode, data: toData({ 7133: '1000', 7155: '1000', Pt1: 9, 24002: 0 }) },
    }),
  });
  const switched = socket.transformStrageyInfo(info('SWITCH'));
  expect(switched).toMatchObject({ switchOn: true, isOpenQuickRefresh: false, usePower: 60 });
  const refreshed = meter.transformStrageyInfo(info('QUICK_REFRESH'));
  expect(refreshed).toMatchObject({ isOpenQuickRefresh: true, gridPower: 5 });
});

test.each([
  ['CT1', 2, 'meter_config_25'],
  ['CT1', 0, 'meter_config_24'],
  ['CT3', 3, 'meter_config_23'],
  ['CT3', -1, 'meter_config_24'],
  ['CT6', 1, ''],
] as const)('names the phase of a meter with %s at %s', (ctKey, phase, text) =>
  expect(parseMeterPhaseTitleWithType(ctKey, phase)).toBe(i18nt(text)),
);
