import { useNavigation } from '@react-navigation/native';
import { DialogHelper } from '@/core/dialogs';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { returnTo } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import type { DeviceId } from '@/domain/device/model/records';
import type { HouseId } from '@/domain/house/model/records';
import { MicroStorageWorkMode } from '@/domain/micro-storage/model';
import type { CdPlan } from '@/domain/micro-storage/plans/week';
import { useAppDispatch } from '@/store/hooks';
import type { RootState } from '@/store/state';
import { useUnit } from '../useUnit';
import { isSchedule, useScheduleStart } from './useScheduleStart';

declare module '@/core/navigation/params' {
  interface RouteParams {
    PortableModePage: {
      houseId: HouseId;
      deviceId: DeviceId;
      /** Key of the wanted `MicroStorageWorkMode`. */
      targetMode: string;
    };
  }
}

const { PERSONAL_USE, PORTABLE_OUTDOOR } = MicroStorageWorkMode;
/** Milliseconds until a unit reports that its knob was turned. */
const REPORTS_WITHIN_MS = 3000;

const readIsPortable = (_dispatch: unknown, getState: () => RootState): boolean =>
  getState().microStorage.strategyInfo.workMode?.key === PORTABLE_OUTDOOR.key;

export function usePortableModePage(showPlan: (today: CdPlan) => void) {
  const { houseId, deviceId, targetMode } = useParams('PortableModePage');
  const { timezone, refresh } = useUnit({ houseId, deviceId });
  const dispatch = useAppDispatch();
  const schedule = useScheduleStart({ houseId, deviceId, timeZone: timezone });
  const navigation = useNavigation();
  const goHome = () => returnTo('DeviceHomeMicroStoragePage');

  /** Checks repeatedly until the unit has switched or people cancel. */
  async function waitForKnob(): Promise<boolean> {
    while (dispatch(readIsPortable)) {
      DialogHelper.showSetLoading({ tips: i18nt('device_micro_storage_device_checking') });
      await new Promise((resolve) => setTimeout(resolve, REPORTS_WITHIN_MS));
      const answer = navigation.isFocused() && dispatch(readIsPortable) ? await refresh() : null;
      DialogHelper.hideSet();
      if (!navigation.isFocused()) return false;
      if (answer?.isSuccess === false && dispatch(readIsPortable)) {
        HudUtil.showToast(i18nt('network_error_tips'));
        return false;
      }
      const question = {
        title: i18nt('notice_please'),
        message: i18nt('device_micro_storage_knob_confirm'),
        cancelText: i18nt('close'),
        confirmText: i18nt('device_micro_storage_refresh'),
      };
      if (dispatch(readIsPortable) && !(await HudUtil.ask(question))) return false;
    }
    return navigation.isFocused();
  }

  return {
    timezone,
    isEntering: targetMode === PORTABLE_OUTDOOR.key,
    goHome,
    async leavePortable(): Promise<void> {
      if (!(await waitForKnob())) return;
      if (isSchedule(targetMode)) await schedule.offer(targetMode, showPlan);
      else if ((await schedule.publishWorkMode(PERSONAL_USE)) === 'published') goHome();
    },
    async publishPlan(): Promise<void> {
      if (await schedule.publishOffered()) goHome();
    },
  };
}
