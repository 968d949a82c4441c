import { type CachedHouse, getLastValues, loadLastValues } from '@/core/houseCache';
import { isSame, toRecord, toText } from '@/core/values/json';
import { getSteadyZone, recallZone } from '@/core/values/zones';
import type { AppDispatch } from '@/store/state';
import {
  parseEquippedWithBatteryAnswer,
  parsePowerByGridAnswer,
  parseSolarUsageAnswer,
} from '../model/answers';
import { PlantGridType } from '../model/gridTypes';
import { traitsOf } from '../model/kinds';
import type { HouseInfo } from '../model/records';
import { isCurrentHouse, resetStoreHouse, updateStoreHouseInfo } from './slice';

/** What the next start needs to know of a house until its record comes. */
export const toLastHouse = (info: HouseInfo) => ({
  ...traitsOf(info),
  timezone: info.timezone,
  currency: info.currency,
  clocks: getSteadyZone(info.timezone),
});

/** Opens the house that was open when the app ended. */
export async function restoreHouse(dispatch: AppDispatch, house: CachedHouse): Promise<void> {
  await loadLastValues();
  // In a new window of Android, all that is known of the house still holds, such as people's rights.
  if (dispatch((_, getState) => isCurrentHouse(getState(), house.houseId))) return;
  dispatch(resetStoreHouse(house));
  const last = toRecord(getLastValues());
  if (!isSame(last['houseId'], house.houseId)) return;
  recallZone(last['clocks']);
  dispatch(
    updateStoreHouseInfo({
      timezone: toText(last['timezone']) ?? undefined,
      currency: toText(last['currency']),
      gridType: Object.values(PlantGridType).find(({ key }) => key === last['gridKey']),
      powerByGridAnswer: parsePowerByGridAnswer(last['powerByGridAnswerKey']),
      solarUsageAnswer: parseSolarUsageAnswer(last['solarUsageAnswerKey']),
      equippedWithBatteryAnswer: parseEquippedWithBatteryAnswer(last['equippedWithBatteryAnswerKey']),
    }),
  );
}
