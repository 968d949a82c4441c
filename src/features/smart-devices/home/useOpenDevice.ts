import type { ActionCreatorWithoutPayload, ActionCreatorWithPayload } from '@reduxjs/toolkit';
import { useEffect } from 'react';
import { EffectActions } from '@/config/EffectActions';
import type { DeviceHomeParams } from '@/domain/device/home/routing';
import { useDeviceHomeAnswer } from '@/domain/device/home/useDeviceHomeAnswer';
import { noteDeviceName } from '@/domain/device/list/slice';
import { useHasNoNetwork } from '@/domain/device/list/useHasNoNetwork';
import type { DeviceId } from '@/domain/device/model/records';
import { DeviceStatus, parseDeviceAndHealthStatus } from '@/domain/device/model/statuses';
import { useQuickRefreshOrder } from '@/domain/device/orders/useQuickRefreshOrder';
import type { DeviceStatusInfo } from '@/domain/device/values/model';
import { isToday } from '@/domain/device/values/reports';
import { useLiveDevices } from '@/domain/device/values/useLiveDevices';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

/** The store's actions for the open device. */
interface Keeper {
  update: ActionCreatorWithPayload<Partial<DeviceStatusInfo>>;
  reset: ActionCreatorWithoutPayload;
}

/**
 * Loads the open meter or socket, listens to its pushed records and runs its quick mode. An offline device that
 * reports again is read at once.
 */
export function useOpenDevice({ device, deviceId }: DeviceHomeParams, { update, reset }: Keeper) {
  const dispatch = useAppDispatch();
  const { houseId, houseName, info: house } = useAppSelector((state) => state.house);
  const { timezone } = house;

  const question = houseId === null ? null : `${houseId} ${deviceId} ${timezone}`;
  const asked = { houseId: houseId as DeviceId, deviceId };
  const { retry, data, ...answer } = useDeviceHomeAnswer(question, async (ask) => {
    const detail = await ask(EffectActions.REQUEST_DEVICE_DETAIL_INFO_V2, asked);
    if (detail?.isSuccess) {
      dispatch(update({ ...detail.data, timezone }));
      dispatch(noteDeviceName(detail.data));
    }
    return detail;
  });

  const isRead = data !== undefined;
  useLiveDevices([deviceId], ({ desireStatus, realStatus }) => {
    // Before the first detail answer a pushed record may be an old one.
    if (!isRead) return;
    dispatch(update({ desireStatus, realStatus, timezone }));
    if (status.commStatus === DeviceStatus.OFFLINE) answer.markOutdated();
  });
  const { handleOpenQuickRefreshControlAction } = useQuickRefreshOrder({
    device: { ...device, deviceId },
    onSent: retry,
  });
  useEffect(() => () => void dispatch(reset()), [dispatch, reset]);

  const status = parseDeviceAndHealthStatus(
    isRead ? data.deviceState : device.deviceStatus,
    useHasNoNetwork(device),
  );
  return {
    /** It may have been renamed since its page opened. */
    device: { ...device, deviceName: data?.name || device.deviceName },
    houseId,
    houseName,
    timezone,
    question,
    asked,
    ...answer,
    /** The report with the sums of the day. Null on later days. */
    dayReport: data && isToday(data.collectionTime, timezone) ? data.paramCategoryList : null,
    status,
    isOffline: !isRead || status.commStatus.key !== DeviceStatus.NORMAL.key,
    handleOpenQuickRefreshControlAction,
  };
}
