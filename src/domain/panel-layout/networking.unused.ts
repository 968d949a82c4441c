import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';

const GREY = '#92959C';
const GREEN = '#41D067';
const RED = '#F26161';

export const DeviceNetworkingStatus = {
  ALL: { key: -1, title: 'all' },
  UNNETWROKED: {
    key: 0,
    title: 'networking_status_1',
    result: 'networking_result_status_1',
    color: GREY,
    resultColor: RED,
    resultIcon: 'shibai',
  },
  NETWROKED: {
    key: 1,
    title: 'networking_status_2',
    result: 'networking_result_status_2',
    color: GREEN,
    resultColor: GREEN,
    resultIcon: 'chenggong2',
  },
  FAILED: {
    key: 2,
    title: 'networking_result_status_1',
    result: 'networking_result_status_1',
    color: RED,
    resultColor: RED,
    resultIcon: 'shibai',
  },
  ING: {
    key: -2,
    title: 'networking_status_3',
    result: 'networking_status_3',
    color: GREY,
    resultColor: GREY,
    resultIcon: '',
  },
} as const;

const { ALL: _all, ...REPORTED } = DeviceNetworkingStatus;
type StatusRow = (typeof REPORTED)[keyof typeof REPORTED];

export const getDeviceNetworkingStatusList = (): StatusRow[] => Object.values(REPORTED);
export const parseDeviceNetworkingStatus = (key: number): StatusRow | undefined =>
  getDeviceNetworkingStatusList().find((row) => row.key === key);
export const getNetworkingStatusDesc = (row?: StatusRow): string =>
  row ? i18nt(row.title) : AppConfig.NO_DATA_SHOW;
export const getNetworkingResultStatusDesc = (row?: StatusRow): string =>
  row ? i18nt(row.result) : AppConfig.NO_DATA_SHOW;
export const parseNetworkingStatusDesc = (key: number): string =>
  getNetworkingStatusDesc(parseDeviceNetworkingStatus(key));
export const parseNetworkingResultStatusDesc = (key: number): string =>
  getNetworkingResultStatusDesc(parseDeviceNetworkingStatus(key));

export const OpOperationType = { INIT: 1, ADD: 2, REPLACE: 3, UPDATE: 4 } as const;
export const checkIsHasNetworkingLog = (operation: number): boolean => operation === OpOperationType.UPDATE;
