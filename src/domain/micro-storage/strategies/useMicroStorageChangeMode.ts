import { EffectActions } from '@/config/EffectActions';
import { useOrder, withProgressDialog } from '@/domain/device/orders/sendOrder';
import { useAppDispatch, useAsk } from '@/store/hooks';
import { MicroStorageWorkMode, type MicroStorageWorkModeRow } from '../model';
import { requestMicroStorageDeviceInfo } from '../unitData';
import {
  getLastElecCostStrategyMode,
  isNotConfigured,
  publishSchedule,
  type ScheduledUnit,
  type ScheduleMode,
} from './scheduleMode';

const { PERSONAL_USE, PORTABLE_OUTDOOR, ELEC_COST, MIXED_OPTIMIZATION } = MicroStorageWorkMode;
const SCHEDULED = [ELEC_COST.key, MIXED_OPTIMIZATION.key];

/** `notConfigured`: there is no plan yet, so people have to create one first. */
export type Unpublished = 'notConfigured' | 'failed';

/** Changes the mode of a unit. A dialog covers the page meanwhile and reports failures. */
export function useMicroStorageChangeMode({ houseId, deviceId, timeZone }: ScheduledUnit) {
  const unit = { houseId, deviceId, timeZone };
  const ask = useAsk(`${houseId} ${deviceId}`);
  const dispatch = useAppDispatch();
  const publish = useOrder(deviceId);
  const asked = { houseId, deviceId, isShowLoading: false };

  /** Returns the plan that the unit followed last, or would follow today. */
  async function getElecCostModeInfo(strategyType: string): Promise<ScheduleMode | Unpublished> {
    const answer = await withProgressDialog(
      (hooks) =>
        getLastElecCostStrategyMode((type, more) => ask(type, { ...hooks, ...more }), unit, strategyType),
      (end) => end.isSuccess || isNotConfigured(end),
    );
    if (answer?.isSuccess) return answer.data;
    return answer && isNotConfigured(answer) ? 'notConfigured' : 'failed';
  }

  /** Resolves to true once the service has accepted the order. The unit carries it out later. */
  const publishEleCostPlanList = (strategyType: string, mode: ScheduleMode): Promise<boolean> =>
    publish((send, hooks) => publishSchedule(send, unit, strategyType, mode, hooks));

  async function publishWorkMode({ key }: MicroStorageWorkModeRow): Promise<'published' | Unpublished> {
    let isPublished = false;
    if (SCHEDULED.includes(key)) {
      const mode = await getElecCostModeInfo(key);
      if (typeof mode === 'string') return mode;
      isPublished = await publishEleCostPlanList(key, mode);
    } else if (key === PERSONAL_USE.key) {
      isPublished = await publish((send, hooks) =>
        send(EffectActions.REQUEST_SET_MICRO_STORAGE_PERSONAL_USE, { ...asked, ...hooks }),
      );
    } else if (key === PORTABLE_OUTDOOR.key) {
      isPublished = await publish((send, hooks) =>
        send(EffectActions.REQUEST_SET_MICRO_STORAGE_PORTABLE, { ...asked, ...hooks }),
      );
    }
    return isPublished ? 'published' : 'failed';
  }

  return {
    getElecCostModeInfo,
    publishEleCostPlanList,
    publishWorkMode,
    requestDeviecDetail: () =>
      requestMicroStorageDeviceInfo(ask, dispatch, { houseId, deviceId, timezone: timeZone }),
  };
}
