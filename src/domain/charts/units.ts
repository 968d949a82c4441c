import { type UnitLadder, UnitType } from '../../core/values/units';

const LADDERS: Record<string, UnitLadder> = {
  W: UnitType.POWER,
  kWh: UnitType.ENERGY,
  '℃': UnitType.TEMP,
  '℉': UnitType.TEMP,
  V: UnitType.VOLTAGE,
  A: UnitType.ELECTRIC_CURRENT,
  Hz: UnitType.FREQ,
  Var: UnitType.REACTIVE_POWER,
  VA: UnitType.APPARENT_POWER,
  '°': UnitType.DEGREE,
  'kWh/㎡': UnitType.IRRADIATE,
  '%': UnitType.PERCENT,
};

/** The ladder that begins with a unit; one that no ladder knows stays as it is. */
export const getUnitTypeFromUnitStr = (text = ''): UnitLadder =>
  LADDERS[text] ?? { key: `DEFAULT_${text}`, unitList: [text], scale: 1 };
