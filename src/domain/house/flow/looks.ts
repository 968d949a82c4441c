import { i18nt, type TextKey } from '../../../core/i18n';
import type { AppColor } from '../../../core/theme';
import { FlowItem, FlowLineType } from '../model/energyFlow';
import type { FlowKey, FlowValue } from './items';

/** Of an item's line and marks, as its picture has them. */
export const ITEM_COLORS: Record<FlowKey, keyof AppColor> = {
  SOLAR: 'generationPower',
  MICRO_INVERTER: 'generationPower',
  GENERATION: 'dischargingPower',
  GRID: 'gridPower',
  BATTERY: 'chargingPower',
  CONSUMPTION: 'consumptionPower',
  UPS: 'chart_lndigo_5',
  SMARTLOAD: 'mainTheme',
};

const { STATIC, TO_INVERTER, FROM_INVERTER } = FlowLineType;

/** What an item does says more than its name, which its picture tells. */
const DEEDS: Partial<Record<FlowKey, Partial<Record<FlowLineType, TextKey>>>> = {
  GRID: { [TO_INVERTER]: 'home_imported', [FROM_INVERTER]: 'home_exported' },
  BATTERY: {
    [TO_INVERTER]: 'battery_discharging',
    [FROM_INVERTER]: 'battery_charging',
    [STATIC]: 'battery_static',
  },
};
export const getLabel = ({ item, line }: FlowValue): string =>
  i18nt(DEEDS[item]?.[line] ?? FlowItem[item].title);
