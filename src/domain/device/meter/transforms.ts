import { toNumber } from '@/core/values/json';
import { fieldsByCode } from '../model/fields';
import type { ParamCategory } from '../model/records';
import { readOrders } from '../orders/readOrders';
import type { DeviceStatusInfo } from '../values/model';
import {
  FLOW_DIRECTION,
  type FlowDirection,
  type MeterValues,
  type SmartMeterFormattedInfo,
  TABLE_KEY,
} from './model';

const directionOf = (power: number | null): FlowDirection => {
  if (!power) return FLOW_DIRECTION.STATIC;
  return power > 0 ? FLOW_DIRECTION.GRID : FLOW_DIRECTION.PURCHASING;
};

export function transformFieldListData(categories: ParamCategory[] | null | undefined): MeterValues {
  const fields = fieldsByCode(categories);
  const power = (name: keyof typeof TABLE_KEY) => toNumber(fields.get(TABLE_KEY[name])?.value);
  const direction = (name: keyof typeof TABLE_KEY) =>
    fields.has(TABLE_KEY[name]) ? directionOf(power(name)) : null;
  const amount = (name: keyof typeof TABLE_KEY) => {
    const number = power(name);
    return number && Math.abs(number);
  };
  return {
    gridPower: power('GRID_POWER'),
    flowDirection: direction('GRID_POWER'),
    dayElecBuyValue: amount('DAY_ELEC_BUY_VALUE'),
    dayElecSellValue: amount('DAY_ELEC_SELL_VALUE'),
    phaseAGridPower: power('PHASE_A_GRID_POWER'),
    phaseAFlowDirection: direction('PHASE_A_GRID_POWER'),
    phaseADayElecBuyValue: amount('PHASE_A_DAY_ELEC_BUY_VALUE'),
    phaseADayElecSellValue: amount('PHASE_A_DAY_ELEC_SELL_VALUE'),
    phaseACurrent: amount('PAHSE_A_ELEC_CURRENT'),
    phaseAVoltage: amount('PHASE_A_VOLTAGE'),
    phaseBGridPower: power('PHASE_B_GRID_POWER'),
    phaseBFlowDirection: direction('PHASE_B_GRID_POWER'),
    phaseBDayElecBuyValue: amount('PHASE_B_DAY_ELEC_BUY_VALUE'),
    phaseBDayElecSellValue: amount('PHASE_B_DAY_ELEC_SELL_VALUE'),
    phaseBCurrent: amount('PAHSE_B_ELEC_CURRENT'),
    phaseBVoltage: amount('PHASE_B_VOLTAGE'),
    phaseCGridPower: power('PHASE_C_GRID_POWER'),
    phaseCFlowDirection: direction('PHASE_C_GRID_POWER'),
    phaseCDayElecBuyValue: amount('PHASE_C_DAY_ELEC_BUY_VALUE'),
    phaseCDayElecSellValue: amount('PHASE_C_DAY_ELEC_SELL_VALUE'),
    phaseCCurrent: amount('PAHSE_C_ELEC_CURRENT'),
    phaseCVoltage: amount('PHASE_C_VOLTAGE'),
  };
}

/** Reads measured values only from reports, never from a pending order. */
export function transformStrageyInfo(info: DeviceStatusInfo): SmartMeterFormattedInfo {
  const { real, orders } = readOrders(info);
  return { ...orders, ...transformFieldListData(real) };
}
