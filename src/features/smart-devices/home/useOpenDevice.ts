import type { ActionCreatorWithoutPayload, ActionCreatorWithPayload } from '@reduxjs/toolkit';
import { useCallback, useEffect, useState } from 'react';
import { EffectActions } from '../../../config/EffectActions';
import { useRegularly } from '../../../domain/device/home/useRegularly';
import type { DeviceStatusInfo } from '../../../domain/device/model/orders';
import type { DeviceId } from '../../../domain/device/model/records';
import { DeviceStatus, parseDeviceAndHealthStatus } from '../../../domain/device/model/statuses';
import { useQuickRefreshOrder } from '../../../domain/device/orders/useQuickRefreshOrder';
import type { DeviceHomeParams } from '../../../domain/device/routing';
import { useLiveDevices } from '../../../domain/device/useLiveDevices';
import { showLoading } from '../../../store/effects';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { useAnswer } from '../../../store/useAnswer';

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
  const [revision, setRevision] = useState(0);

  const question = houseId === null ? null : `${houseId} ${deviceId} ${timezone}`;
  const asked = { houseId: houseId as DeviceId, deviceId };
  const detail = useAnswer(
    question,
    async (ask) => {
      const answer = await ask(EffectActions.REQUEST_DEVICE_DETAIL_INFO_V2, asked);
      if (answer?.isSuccess) dispatch(update({ ...answer.data, timezone }));
      return answer;
    },
    { isKept: true },
  );
  const { retry, refresh } = detail;
  const loadRest = useCallback(() => setRevision((count) => count + 1), []);
  const reload = useCallback(() => {
    retry();
    loadRest();
  }, [retry, loadRest]);
  useRegularly(reload);

  const isRead = detail.data !== undefined;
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

  const status = parseDeviceAndHealthStatus(isRead ? detail.data?.deviceState : device.deviceStatus);
  return {
    houseId,
    houseName,
    timezone,
    question,
    asked,
    revision,
    detail: detail.data,
    state: detail.state,
    status,
    isOffline: !isRead || status.commStatus.key !== DeviceStatus.NORMAL.key,
    isRefreshing: detail.isRefreshing,
    reload,
    refresh() {
      refresh();
      loadRest();
    },
    handleOpenQuickRefreshControlAction,
  };
}
