import type { TextKey } from '@/core/i18n';
import type { AssetKey } from '@/ui/pictures/assets';

/** Items of the energy flow. The first four are optional and have the service's own keys. */
export const FlowItem = {
  GENERATION: { key: 'GEN', title: 'home_generation', icon: 'flowGenerationImg' },
  UPS: { key: 'UPS', title: 'home_ups', icon: 'flowUpsImg' },
  SMARTLOAD: { key: 'SMARTLOAD', title: 'home_smartload', icon: 'flowSmartloadImg' },
  MICRO_INVERTER: { key: 'MICRO', title: 'home_micro_inverter', icon: 'flowMicroInverterImg' },
  GRID: { key: 'GRID', title: 'home_grid', icon: 'flowGridImg' },
  SOLAR: { key: 'SOLAR', title: 'home_solar', icon: 'flowSolarImg' },
  CONSUMPTION: { key: 'CONSUMPTION', title: 'home_consumption', icon: 'flowLoad1Img' },
  BATTERY: { key: 'BATTERY', title: 'home_battery', icon: 'flowBatteryImg' },
} as const satisfies Record<string, { key: string; title: TextKey; icon: AssetKey }>;
export type FlowItem = (typeof FlowItem)[keyof typeof FlowItem];

/** State of the line between an item and the inverter. */
export const FlowLineType = { NONE: 0, NO_DATA: 1, STATIC: 2, TO_INVERTER: 3, FROM_INVERTER: 4 } as const;
export type FlowLineType = (typeof FlowLineType)[keyof typeof FlowLineType];
