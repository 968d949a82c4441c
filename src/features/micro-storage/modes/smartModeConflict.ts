import { EffectActions } from '@/config/EffectActions';
import { isSame } from '@/core/values/json';
import type { DeviceId } from '@/domain/device/model/records';
import { SmartModeState, SmartModeType } from '@/domain/smart-mode/model';
import { success } from '@/store/effects';
import type { Asker } from '@/store/hooks';

/** Whether the service controls the unit itself. Others cannot change its mode then. */
export async function findSmartModeConflict(ask: Asker, unit: { houseId: DeviceId; deviceId: DeviceId }) {
  const house = await ask(EffectActions.REQUEST_SMART_ENABLE, { houseId: unit.houseId });
  if (!house?.isSuccess) return house;
  const { isUserSmartModeOn, smartList = [] } = house.data;
  const running = isUserSmartModeOn ? smartList.filter(({ status }) => status === SmartModeState.ENABLE) : [];
  if (!running.length) return success(false);
  const own = await ask(EffectActions.REQUEST_DEVICE_SMART_MODE, unit);
  const strategy = own?.isSuccess ? own.data?.strategyType : undefined;
  const type = Object.values(SmartModeType).find(({ key }) => key === strategy)?.logType;
  return own && success(type !== undefined && running.some((each) => isSame(each.type, type)));
}
