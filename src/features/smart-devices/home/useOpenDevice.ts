import type { ActionCreatorWithoutPayload, ActionCreatorWithPayload } from '@reduxjs/toolkit';
import { useEffect } from 'react';
import { EffectActions } from '../../../config/EffectActions';
import { useHomeAnswer } from '../../../domain/device/home/useHomeAnswer';
import type { DeviceStatusInfo } from '../../../domain/device/model/orders';
import type { DeviceId } from '../../../domain/device/model/records';
import { DeviceStatus, parseDeviceAndHealthStatus } from '../../../domain/device/model/statuses';
import { useQuickRefreshOrder } from '../../../domain/device/orders/useQuickRefreshOrder';
import type { DeviceHomeParams } from '../../../domain/device/routing';
import { useLiveDevices } from '../../../domain/device/useLiveDevices';
import { showLoading } from '../../../store/effects';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';

/** Where the store keeps what the device says. */
interface Keeper {
  update: ActionCreatorWithPayload<Partial<DeviceStatusInfo>>;
  reset: ActionCreatorWithoutPayload;
}

/** A meter or socket whose home is open: its newest detail, what it sends by itself, and its quick mode. */
export function useOpenDevice({ device, deviceId }: DeviceHomeParams, { update, reset }: Keeper) {
  const dispatch = useAppDispatch();
  const { houseId, houseName, info: house } = useAppSelector((state) => state.house);
  const { timezone } = house;

  const question = houseId === null ? null : `${houseId} ${deviceId} ${timezone}`;
  const asked = { houseId: houseId as DeviceId, deviceId };
  const { retry, data, ...answer } = useHomeAnswer(question, async (ask) => {
    const detail = await ask(EffectActions.REQUEST_DEVICE_DETAIL_INFO_V2, asked);
    if (detail?.isSuccess) dispatch(update({ ...detail.data, timezone }));
    return detail;
  });

  const isRead = data !== undefined;
  useLiveDevices([deviceId], ({ desireStatus, realStatus }) => {
    // What it sends before it was read cannot be told from what it sent long ago.
    if (isRead) dispatch(update({ desireStatus, realStatus, timezone }));
  });
  const { handleOpenQuickRefreshControlAction } = useQuickRefreshOrder({
    device: { ...device, deviceId },
    onSent: retry,
    showProgress: showLoading,
  });
  useEffect(() => () => void dispatch(reset()), [dispatch, reset]);

  const status = parseDeviceAndHealthStatus(isRead ? data.deviceState : device.deviceStatus);
  return {
    houseId,
    houseName,
    timezone,
    question,
    asked,
    ...answer,
    detail: data,
    status,
    isOffline: !isRead || status.commStatus.key !== DeviceStatus.NORMAL.key,
    handleOpenQuickRefreshControlAction,
  };
}
