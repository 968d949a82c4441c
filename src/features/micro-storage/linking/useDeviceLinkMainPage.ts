import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { HudUtil } from '../../../core/hud';
import { i18nt } from '../../../core/i18n';
import { navigateByRoot } from '../../../core/navigation/navigation';
import { useParams } from '../../../core/navigation/params';
import { checkDeviceCanConfig } from '../../../domain/device/actions';
import type { DeviceId } from '../../../domain/device/model/records';
import type { SetUpDevice } from '../../../domain/device/setup/model';
import type { HouseId } from '../../../domain/house/model/records';
import {
  createLinkTask,
  findNearbyDevices,
  isSameSerial,
  type LinkListEntry,
  setLinkedDevices,
} from '../../../domain/micro-storage/linking';
import { tellDeviceLinked } from '../../../domain/micro-storage/useDeviceLinkedModal';
import { useAsk } from '../../../store/hooks';

interface LinkRun {
  houseId: HouseId;
  houseName?: string | null;
  linkedParentDeviceInfo: { deviceId: DeviceId; gatewayId: DeviceId };
  /** Complete list of devices for the unit. */
  linkedChildDeviceList: LinkListEntry[];
  /** New device that the unit has to find before linking. */
  childDeviceInfo?: SetUpDevice;
}
declare module '../../../core/navigation/params' {
  interface RouteParams {
    DeviceLinkMainPage: LinkRun;
  }
}

export type LinkStage = 'linking' | 'notFound' | 'success' | 'failed';

async function runLink(
  { linkedParentDeviceInfo: unit, linkedChildDeviceList, childDeviceInfo }: LinkRun,
  signal: AbortSignal,
): Promise<LinkStage> {
  if (childDeviceInfo) {
    const found = await findNearbyDevices(unit.gatewayId, signal);
    const isFound = found.isSuccess && found.data.some((each) => isSameSerial(each, childDeviceInfo));
    if (!isFound || signal.aborted) return 'notFound';
  }
  const task = createLinkTask(unit.gatewayId, linkedChildDeviceList);
  return (await setLinkedDevices(unit.deviceId, task, linkedChildDeviceList)) ? 'success' : 'failed';
}

export function useDeviceLinkMainPage() {
  const run = useParams('DeviceLinkMainPage');
  const { houseId, houseName, linkedParentDeviceInfo: unit, childDeviceInfo } = run;
  const navigation = useNavigation();
  const ask = useAsk(childDeviceInfo?.deviceSn);
  const [{ attempt, stage }, setState] = useState<{ attempt: number; stage: LinkStage }>({
    attempt: 0,
    stage: 'linking',
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt runs once
  useEffect(() => {
    const page = new AbortController();
    void runLink(run, page.signal).then((end) => {
      if (!page.signal.aborted) setState({ attempt, stage: end });
      // The unit continues if people leave the page, so they must be told if it refuses.
      else if (end === 'failed')
        void HudUtil.tell({
          title: i18nt('device_link_0'),
          titleIcon: 'tishi',
          message: i18nt('device_link_12'),
        });
    });
    return () => page.abort();
  }, [attempt]);

  /** Also closes the screen on which the devices were chosen. */
  const leave = () => navigation.dispatch(StackActions.pop(2));
  return {
    stage,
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
      const { deviceSn, deviceType, devicePassword } = childDeviceInfo;
      const answer = await checkDeviceCanConfig(ask, { deviceSn });
      if (!answer?.isSuccess || !answer.data.isCanConfig || !answer.data.isSupportInArea) return;
      navigateByRoot('DeviceConfigWifiPage', {
        deviceInfo: {
          ...childDeviceInfo,
          deviceType: deviceType ?? answer.data.deviceType,
          devicePassword,
          houseId,
          houseName,
          isFromAdd: false,
        },
        configInfo: answer.data,
        backTo: 'DeviceLinkMainPage',
      });
    },
  };
}
