import { DataCenterType } from '@/config/ApiConfig';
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
