import { DataCenterType } from '@/config/ApiConfig';
import { AppConfig } from '@/config/AppConfig';
import { OnlineDocUrls } from '@/config/documents';
import { checkCurrentLanguageIsChinese, i18nt } from '@/core/i18n';
import { isSame } from '@/core/values/json';
import { GatewayNetworkingMode } from '@/domain/device/model/gateways';

/** Optimizer networks, and the drawings with the optimizers' labels. */

export const checkIsSupportOptimizerNetworking = (mode: unknown): boolean =>
  isSame(mode, GatewayNetworkingMode.OPMESH);

// ---- Drawings ----

/** Purpose of the drawings: adding optimizers in bulk, or creating a plan. */
export const LayoutDrawingsType = { BATCH_ADD_OP: 1, SYSTEM_LAYOUT: 2 } as const;
export type LayoutDrawingsType = (typeof LayoutDrawingsType)[keyof typeof LayoutDrawingsType];

export interface LayoutDrawingPage {
  /** Id of the recognised drawing. Empty before. */
  id: string;
  url: string;
  /** From 1. */
  key: number;
  index: number;
  page: string;
  snList: string[];
  newSnList: string[];
}
export const initLayoutDrawingsList = (): LayoutDrawingPage[] =>
  Array.from({ length: 9 }, (_, index) => ({
    id: '',
    url: '',
    key: index + 1,
    index,
    page: String(index + 1),
    snList: [],
    newSnList: [],
  }));

export const parseLayoutDrawingsActionLabel = (type: LayoutDrawingsType): string =>
  i18nt(
    type === LayoutDrawingsType.SYSTEM_LAYOUT
      ? 'optimizer_layout_drawing_word_2'
      : 'optimizer_layout_drawing_word_3',
  );

const { OPTIMIZER_LAYOUT_DRAWINGS_URL: TEMPLATE } = OnlineDocUrls;
export const parseGlobalLayoutDrawingsUrlByDataCenter = (): string =>
  checkCurrentLanguageIsChinese() ? TEMPLATE.ZH_GLOBAL : TEMPLATE.EN_GLOBAL;

/** Returns the address of the template on which installers collect the labels. */
export function parseLayoutDrawingsUrlByDataCenter(dataCenter: string): string {
  if (dataCenter !== DataCenterType.CHINA.key) return parseGlobalLayoutDrawingsUrlByDataCenter();
  return checkCurrentLanguageIsChinese() ? TEMPLATE.ZH : TEMPLATE.EN;
}

// ---- Called by nothing yet ----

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
