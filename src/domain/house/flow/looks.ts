import { i18nt, type TextKey } from '@/core/i18n';
import type { AppColor } from '@/core/theme';
import type { ColorName } from '@/core/theme/palettes';
import type { FlowLineProps } from '@/ui/flow/FlowLine';
import { LiveParameterType as Energy } from '../live/chartParameters';
import { FlowItem, FlowLineType } from './energyFlow';
import type { FlowKey, FlowValue } from './items';

const { NONE, NO_DATA, STATIC, TO_INVERTER, FROM_INVERTER } = FlowLineType;

/** Movement of a line, seen from the item towards the inverter. */
export const FLOWS: Record<FlowLineType, FlowLineProps['flow']> = {
  [NONE]: 'unknown',
  [NO_DATA]: 'unknown',
  [STATIC]: 'still',
  [TO_INVERTER]: 'onward',
  [FROM_INVERTER]: 'back',
};

interface Look {
  /** Gives the item its colour, the same as in the sums of the day. */
  energy: { chartColor: ColorName };
  /** Colour while a battery or the grid supplies energy. */
  given?: { chartColor: ColorName };
  /** The item whose value includes this one. */
  partOf?: FlowKey;
  /** Labels for the directions, such as "Imported". They replace the item's name. */
  directionLabels?: Partial<Record<FlowLineType, TextKey>>;
}

const LOOKS: Record<FlowKey, Look> = {
  SOLAR: { energy: Energy.SOLAR_POWER },
  MICRO_INVERTER: { energy: Energy.SOLAR_POWER, partOf: 'SOLAR' },
  GENERATION: { energy: Energy.GENERATION_POWER },
  GRID: {
    energy: Energy.GRID_POWER,
    given: Energy.IMPORTED_POWER,
    directionLabels: { [TO_INVERTER]: 'home_imported', [FROM_INVERTER]: 'home_exported' },
  },
  BATTERY: {
    energy: Energy.CHARGING_POWER,
    given: Energy.DISCHARGE_POWER,
    directionLabels: {
      [TO_INVERTER]: 'battery_discharging',
      [FROM_INVERTER]: 'battery_charging',
      [STATIC]: 'battery_static',
    },
  },
  CONSUMPTION: { energy: Energy.CONSUMPTION_POWER },
  UPS: { energy: Energy.CONSUMPTION_POWER, partOf: 'CONSUMPTION' },
  SMARTLOAD: { energy: Energy.CONSUMPTION_POWER, partOf: 'CONSUMPTION' },
};

export const getLabel = ({ item, line }: FlowValue): string =>
  i18nt(LOOKS[item].directionLabels?.[line] ?? FlowItem[item].title);

export function getColor({ item, line }: FlowValue, appColor: AppColor): string {
  const { energy, given = energy } = LOOKS[item];
  return appColor[(line === TO_INVERTER ? given : energy).chartColor];
}

/** Returns the picture of the item that includes this one. */
export function getSign(item: FlowKey) {
  const { partOf } = LOOKS[item];
  return partOf && FlowItem[partOf].icon;
}
