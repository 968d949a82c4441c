import { EquippedWithBatteryAnswer, type PowerByGridAnswer, SolarUsageAnswer } from './answers';
import type { PlantGridType } from './gridTypes';
import { houseKinds } from './kinds';

export interface EnergyAnswers {
  power: PowerByGridAnswer | null;
  solar: SolarUsageAnswer | null;
  battery: EquippedWithBatteryAnswer | null;
}

type FirstAnswers = Pick<EnergyAnswers, 'power' | 'solar'>;
const findKinds = ({ power, solar }: FirstAnswers) =>
  houseKinds.flatMap(([, kind]) => (kind.power === power && kind.solar === solar ? kind : []));

export const getSolarAnswers = (power: PowerByGridAnswer | null): SolarUsageAnswer[] =>
  Object.values(SolarUsageAnswer).filter((solar) => findKinds({ power, solar }).length);
/** Returns an empty list if the battery question does not apply. */
export const getBatteryAnswers = (answers: FirstAnswers): EquippedWithBatteryAnswer[] =>
  Object.values(EquippedWithBatteryAnswer).filter((answer) =>
    findKinds(answers).some(({ battery }) => battery === answer),
  );
export const findGridType = (answers: EnergyAnswers): PlantGridType | undefined =>
  findKinds(answers).find(({ battery }) => battery === answers.battery)?.gridType;

/** Removes answers that no longer fit the earlier ones. */
export function keepFitting({ power, solar, battery }: EnergyAnswers): EnergyAnswers {
  const fitting = solar && getSolarAnswers(power).includes(solar) ? solar : null;
  const isOffered = battery && getBatteryAnswers({ power, solar: fitting }).includes(battery);
  return { power, solar: fitting, battery: isOffered ? battery : null };
}

/** Whether the house has panels, and so a capacity. */
export const hasPanels = (solar: SolarUsageAnswer | null): boolean =>
  solar !== null && solar !== SolarUsageAnswer.NONE;
