import { DecimalPointType, TemperatureUnitType } from '@/config/enums';
import { findCrash } from '@/core/testing/mutate';
import { toRecord } from '@/core/values/json';
import { type Cloud, startCloud } from '../../demo-cloud/testClient';
import { readChartParams } from './device/charts/params';
import { transformDeviceProtocolList } from './device/consent/protocols';
import * as firmware from './device/firmware/transforms';
import * as lists from './device/list/transforms';
import {
  readMeterConfig,
  readMeterConfigStates,
  readMeterSpecification,
  transformMeterConfigPageData,
  transformMeterConfiguredInfo,
} from './device/meter/configTransforms';
import * as meter from './device/meter/transforms';
import { readDeviceDetail, readDevicePush } from './device/model/readRecords';
import type { DeviceListItem } from './device/model/records';
import { transformDeviceListControlInfoByDeviceId } from './device/orders/controlRights';
import * as products from './device/products/transforms';
import * as setup from './device/setup/transforms';
import * as socket from './device/socket/transforms';
import { createDeviceRtViewConfig } from './device/values/detailView';
import {
  transformDeviceCommInfo,
  transformDeviceHomeInfo,
  transformDeviceQuickRefreshValue,
} from './device/values/deviceHome';
import { transformDeviceNetworkInfo } from './device/values/network';
import { transformDeviceLastUpdateTimeInfo } from './device/values/reports';
import { transformLinkedDevice } from './micro-storage/linkedDevices';
import * as microStorage from './micro-storage/transforms';

/** Real answers of the demo cloud, read for the screens. */

let cloud: Cloud;
let devices: DeviceListItem[];
beforeAll(async () => {
  cloud = await startCloud();
  await cloud.signIn('demo');
  const houses = ['1001', '1003'].map((id) =>
    fetchAnswer('GET', `${HOUSE}/NoDeviceType/${id}/device-list?isNeedVirtualDevice=true`),
  );
  devices = (await Promise.all(houses)).flatMap((answer) => lists.transformDeviceListSortByType(answer));
});
afterAll(() => cloud.close());

const HOUSE = '/maintain-s/fast/device';
async function fetchAnswer(method: string, path: string, body?: unknown) {
  const answer = await cloud.call(method, path, body);
  if (answer.status !== 200) throw new Error(`${path}: ${JSON.stringify(answer)}`);
  return answer.body;
}
const find = (type: number) => devices.find(({ deviceType }) => deviceType === type)!;
const fetchDetail = (type: number) => {
  const houseId = 1001;
  const body = { deviceId: find(type).deviceId, siteId: houseId, language: 'en', needRealTimeDataFlag: true };
  return fetchAnswer('POST', '/device-s/device/v2/detail', body);
};

/** Reads everything that depends on one device's answer. */
function readDetail(answer: unknown) {
  const detail = readDeviceDetail(answer);
  const home = transformDeviceHomeInfo(detail, 1_700_000_000);
  const strategy = microStorage.transformStrageyInfo(detail);
  return [
    home,
    strategy,
    transformDeviceQuickRefreshValue(detail.paramCategoryList),
    createDeviceRtViewConfig(detail, TemperatureUnitType.F, DecimalPointType.COMMA, detail.type),
    microStorage.transformMicroStorageDetailInfo(detail, 'Europe/Berlin'),
    microStorage.transformMicroStorageWebSocketInfo(readDevicePush(answer)),
    microStorage.findChargingNowPeriod(strategy.todayBatteryChargePlan),
    microStorage.findEleDemandNowPeriod(strategy.eleDemandHourDetails),
    meter.transformStrageyInfo(detail),
    socket.transformStrageyInfo(detail),
    transformDeviceNetworkInfo(detail),
    transformDeviceLastUpdateTimeInfo({ ...detail, timezone: 'Asia/Shanghai' }),
    microStorage.transformPhaseStatus(detail),
  ];
}

function readList(answer: unknown) {
  const list = lists.transformDeviceListSortByType(answer, { 1: true });
  return [
    lists.transformNewAddedDeviceList(list),
    lists.transformDeviceListMergeByType4Alarm(list),
    lists.transformDeviceListMergeByCommStatus(list),
    lists.transformDeviceSn4DeviceList(list),
    lists.transformOptimizerList(answer),
  ];
}

function readMeter(answer: unknown) {
  const { config, specification } = toRecord(answer);
  const [saved, known] = [readMeterConfig(config), readMeterSpecification(specification)];
  if (saved && known) transformMeterConfigPageData(known, saved);
  return transformMeterConfiguredInfo(saved ?? null, known?.ctSpec);
}

test('every transform can read anything that the service could send', async () => {
  const ids = devices.map(({ deviceId }) => deviceId);
  const { deviceId, deviceSn } = find(48);
  const meterPath = `/maintain-s/power/system/1003/meter/${find(5).deviceId}`;
  const strategy = { strategy: { reservePower: 20, details: [{}], policyMode: '1', isAutomatic: 2 } };
  const answers: [string, (answer: unknown) => unknown, unknown][] = [
    ['inverter', readDetail, await fetchDetail(1)],
    ['micro storage', readDetail, await fetchDetail(48)],
    ['meter', readDetail, await fetchDetail(5)],
    [
      'list',
      readList,
      await fetchAnswer('GET', `${HOUSE}/NoDeviceType/1001/device-list?isNeedVirtualDevice=true`),
    ],
    ['rights', transformDeviceListControlInfoByDeviceId, { 1: 1, 2: 0 }],
    [
      'tree',
      transformDeviceCommInfo,
      await fetchAnswer('GET', `/device-s/device/get-communication/${find(18).deviceId}`),
    ],
    [
      'linked devices',
      (answer) => transformLinkedDevice(answer, deviceId!),
      await fetchAnswer('POST', '/device-s/device/48/device-comm-info', { ids }),
    ],
    [
      'meter configuration',
      readMeter,
      {
        config: await fetchAnswer('GET', `${meterPath}/config`),
        specification: await fetchAnswer('GET', `${meterPath}/spec`),
      },
    ],
    [
      'set-up',
      (answer) => products.transDeviceModelBrand(products.readGatewayConfig(answer)),
      await fetchAnswer('GET', `/deviceConfig-s/mix/config/open/device/${deviceSn}?isGetSimple=0`),
    ],
    [
      'serial numbers',
      (answer) => products.readAutoDiscoveryList(answer).map(products.toDeviceBrand),
      await fetchAnswer('POST', '/deviceConfig-s/mix/config/hl/list', {
        deviceSnList: [deviceSn],
        language: 'en',
      }),
    ],
    [
      'firmware',
      firmware.transformDeviceVersion,
      await fetchAnswer('POST', '/order-s/order/firmware/app/list/ota', { deviceId, lan: 'en' }),
    ],
    [
      'upgrade',
      firmware.transformDeviceFirmwareUpgradeState,
      { orderId: 9, orderType: 2, status: 100, progressLogs: [{ currentProgress: '45' }], versionKey: 'a' },
    ],
    ['documents', transformDeviceProtocolList, [{ id: 1, title: 'a', link: 'b', content: 'c' }]],
    ['last reports', setup.readLastFrames, [{ deviceSn: 'a', timestamp: 1_700_000_000 }]],
    ['meters', readMeterConfigStates, [{ deviceId: 1, type: 'SINGLE_PHASE', ct1: { purpose: 'UTILITY' } }]],
    ['models', products.readDeviceModels, JSON.stringify([{ deviceSn: 'a', model: 'b' }])],
    ['chart values', readChartParams, [{ fieldList: [{ storageName: 'a', key: 'b', unit: 'W' }] }]],
    ['reserve', microStorage.transformEmergencyPower, strategy],
    ['demand', microStorage.transformEstimatedConsumption, strategy],
    ['output source', microStorage.transformOutputSouce, strategy],
  ];
  for (const [name, read, answer] of answers) {
    expect(answer).toBeTruthy();
    expect([name, findCrash(read, answer)]).toEqual([name, null]);
  }
});
