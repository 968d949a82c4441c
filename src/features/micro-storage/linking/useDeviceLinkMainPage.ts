import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { navigateByRoot } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import type { SetUpDevice } from '@/domain/device/setup/model';
import { openWifiSetUp } from '@/domain/device/setup/wifiSetUp';
import type { HouseId } from '@/domain/house/model/records';
import { findNearbyDevices, isIn } from '@/domain/micro-storage/linking';
import {
  changeLinks,
  checkIsOffline,
  describeUnit,
  type LinkChange,
  type LinkUnit,
} from '@/domain/micro-storage/linkOrders';
import { tellDeviceLinked } from '@/domain/micro-storage/useDeviceLinkedModal';
import { failure, type Result } from '@/store/effects';
import { useAppDispatch, useAppSelector, useAsk } from '@/store/hooks';
import { tellLateResult } from '@/store/lateWrites';

interface LinkRun {
  houseId: HouseId;
  houseName?: string | null;
  linkedParentDeviceInfo: LinkUnit;
  change: LinkChange;
  /** New device that the unit has to find before linking. */
  childDeviceInfo?: SetUpDevice;
}
declare module '@/core/navigation/params' {
  interface RouteParams {
    DeviceLinkMainPage: LinkRun;
  }
}

/** `late`: the unit may still answer. `unknown`: the app no longer waits for it. */
export type LinkStage = 'linking' | 'late' | 'unknown' | 'notFound' | 'success' | 'failed';
const LATE_MS = 90_000;

export function useDeviceLinkMainPage() {
  const run = useParams('DeviceLinkMainPage');
  const { houseId, houseName, linkedParentDeviceInfo: unit, change, childDeviceInfo } = run;
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const ask = useAsk(childDeviceInfo?.deviceSn);
  const isOffline = useAppSelector(checkIsOffline(unit));
  const [{ attempt, stage }, setState] = useState<{ attempt: number; stage: LinkStage }>({
    attempt: 0,
    stage: 'linking',
  });

  async function link({ signal }: AbortController): Promise<[LinkStage, Result<unknown>]> {
    if (childDeviceInfo) {
      const found = await findNearbyDevices(unit.gatewayId, signal);
      // People can search again, unless the unit is offline.
      if (!found.isSuccess) return [isOffline ? 'failed' : 'notFound', found];
      if (signal.aborted || !isIn(found.data, childDeviceInfo)) return ['notFound', failure()];
    }
    const end = await dispatch(changeLinks(unit, change));
    return [end.isSuccess ? 'success' : end.isLost ? 'unknown' : 'failed', end];
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt runs once
  useEffect(() => {
    const page = new AbortController();
    const show = (next: LinkStage) => setState({ attempt, stage: next });
    const timer = setTimeout(() => show('late'), LATE_MS);
    void link(page).then(([end, answer]) => {
      clearTimeout(timer);
      if (!page.signal.aborted) show(end);
      // The unit goes on if people leave the page, unless it is still looking for the device.
      else tellLateResult(answer);
    });
    return () => {
      clearTimeout(timer);
      page.abort();
    };
  }, [attempt]);

  /** Also closes the screen on which the devices were chosen. */
  const leave = () => navigation.dispatch(StackActions.pop(2));
  return {
    stage,
    unitName: useAppSelector(describeUnit(unit)),
    childDeviceInfo,
    retry: () => setState({ attempt: attempt + 1, stage: 'linking' }),
    goBack: () => navigation.goBack(),
    openOutput: () => {
      leave();
      navigateByRoot('MicroStorageACOutputPowerPage', { houseId, ...unit });
    },
    finish() {
      leave();
      tellDeviceLinked({ houseId, ...unit });
    },
    async openNetwork(): Promise<void> {
      if (!childDeviceInfo?.deviceSn) return;
      await openWifiSetUp(ask, { ...childDeviceInfo, houseId, houseName }, 'DeviceLinkMainPage');
    },
  };
}
