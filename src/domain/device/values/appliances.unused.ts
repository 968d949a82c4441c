// Values of car chargers and heat pumps.

import { getDisplayDateFormatter } from '@/core/settings';
import { parseDateTimeShownValue } from '@/core/values/dates';
import { toNumber } from '@/core/values/json';
import { fieldsByCode } from '../model/fields';
import type { DeviceDetailInfo, ParamField } from '../model/records';
import { ChargingState } from '../model/statuses';
import { HeatPumpMode } from '../model/statuses.unused';
import { isToday } from './reports';

/** Ignores data of an earlier day, so that they are never shown as live. */
function readToday({ collectionTime, paramCategoryList, timeZone }: DeviceDetailInfo, zone?: string | null) {
  const fields = fieldsByCode(isToday(collectionTime, zone || timeZone) ? paramCategoryList : []);
  return {
    number: (code: string) => toNumber(fields.get(code)?.value),
    state: (code: string): ParamField['orgValue'] => fields.get(code)?.orgValue ?? null,
  };
}

const chargingStates = Object.values(ChargingState);

/** Reads the values of an EV charger. */
export function transformChargerDetailInfo(detail: DeviceDetailInfo, zone?: string | null) {
  const { number, state } = readToday(detail, zone);
  return {
    chargePower: number('22008'),
    chargeAmount: number('22085'),
    dailyCharged: number('22084'),
    chargeStartTime: parseDateTimeShownValue(
      number('22086'),
      zone || detail.timeZone,
      getDisplayDateFormatter().DATE_TIME,
    ),
    chargingState: chargingStates.find(({ key }) => key === state('7132')) ?? ChargingState.UNKNOWN,
    updateTime: detail.collectionTime,
    deviceState: detail.deviceState,
  };
}

const modes = Object.values(HeatPumpMode);

/** Reads the values of a heat pump and the limits of its settings. */
export function transformHeatPumpDetailInfo(detail: DeviceDetailInfo, zone?: string | null) {
  const { number, state } = readToday(detail, zone);
  const limits = (min: string, max: string) => ({ min: number(min), max: number(max) });
  const supported = state('7136')?.split(',') ?? [];
  return {
    roomTemperature: number('7627'),
    coolingTemperature: number('7628'),
    heatingTemperature: number('7629'),
    heatingLimits: limits('7630', '7631'),
    coolingLimits: limits('7632', '7633'),
    autoLimits: limits('7634', '7635'),
    mode: modes.find(({ key }) => key === state('7135')) ?? null,
    supportedModes: modes.filter(({ key }) => supported.includes(key)),
  };
}
