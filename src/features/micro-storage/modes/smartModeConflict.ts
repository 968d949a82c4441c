import { EffectActions } from '../../../config/EffectActions';
import { isSame } from '../../../core/values/json';
import type { DeviceId } from '../../../domain/device/model/records';
import { success } from '../../../store/effects';
import type { Asker } from '../../../store/hooks';

/** By what the service plans for a unit, and the type that its switch has in the house. */
const SMART_TYPES: Record<string, number> = { SMART_MODE: 202, SMART_MODE_PRICE: 203 };

/** Whether the service steers the unit itself, so that nobody else may. */
export async function findSmartModeConflict(ask: Asker, unit: { houseId: DeviceId; deviceId: DeviceId }) {
  const house = await ask(EffectActions.REQUEST_SMART_ENABLE, { houseId: unit.houseId });
  if (!house?.isSuccess) return house;
  const { isUserSmartModeOn, smartList = [] } = house.data;
  const running = isUserSmartModeOn ? smartList.filter(({ status }) => status === 'ENABLE') : [];
  if (!running.length) return success(false);
  const own = await ask(EffectActions.REQUEST_DEVICE_SMART_MODE, unit);
  const type = own?.isSuccess ? SMART_TYPES[own.data?.strategyType ?? ''] : undefined;
  return own && success(type !== undefined && running.some((each) => isSame(each.type, type)));
}
