import { useEffect, useMemo, useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { useDeviceHomeAnswer } from '@/domain/device/home/useDeviceHomeAnswer';
import type { DeviceDetailInfo, DeviceId, DevicePushRecord } from '@/domain/device/model/records';
import { DeviceStatus } from '@/domain/device/model/statuses';
import { requestUnitLinks } from '@/domain/micro-storage/home/links';
import {
  getLinkedPowers,
  getLiveValues,
  isLinkedAs,
  keepPush,
  type Pushes,
  withPushes,
} from '@/domain/micro-storage/home/values';
import {
  resetMicroStorage,
  updateMicroStorageCommonInfo,
  updateMicroStorageInfo,
} from '@/domain/micro-storage/slice';
import { requestMicroStorageDeviceInfo } from '@/domain/micro-storage/unitData';
import { failure, success } from '@/store/effects';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';

const NONE: DeviceDetailInfo[] = [];

/** Loads a battery unit and its linked devices. Screens above this one read them from the store. */
export function useUnitData(deviceId: DeviceId, productId?: string | null) {
  const dispatch = useAppDispatch();
  const houseId = useAppSelector(({ house }) => house.houseId);
  const timezone = useAppSelector(({ house }) => house.info.timezone);
  const question = houseId === null ? null : `${houseId} ${deviceId} ${timezone}`;
  const asked = { houseId: houseId as DeviceId, deviceId };

  const detail = useDeviceHomeAnswer(question, (ask) =>
    requestMicroStorageDeviceInfo(ask, dispatch, { ...asked, timezone }),
  );
  const { revision } = detail;
  const links = useAnswer(
    question,
    async (ask) => {
      const answer = await requestUnitLinks(ask, dispatch, deviceId);
      if (!answer?.isSuccess) return answer && failure();
      const { socketList, meterList } = answer.data;
      const deviceIds = [...socketList, ...meterList].flatMap((device) => device.deviceId ?? []);
      // Without linked devices return an empty list, which removes the unlinked ones.
      if (!deviceIds.length) return success(NONE);
      return ask(EffectActions.REQUEST_BATCH_DEVICE_DETAIL_LIST, { ...asked, deviceIds });
    },
    { isKept: true, revision },
  );
  const parts = useAnswer(
    question,
    (ask) => ask(EffectActions.REQUEST_DEVICE_PARTS_CONFIG, { ...asked, productId }),
    { isKept: true, revision },
  );

  const [pushes, setPushes] = useState<Pushes>({});
  const unitId = detail.data?.deviceId ?? null;
  const onPush = (record: DevicePushRecord) => {
    // Until the unit is loaded, it is unknown whether a pushed record is newer.
    if (unitId === null) return;
    if (String(record.deviceId) === String(unitId)) {
      const { desireStatus, realStatus } = record;
      dispatch(updateMicroStorageInfo({ desireStatus, realStatus, timezone }));
      // It is back, and its state is only in the answer.
      if (detail.data?.state === DeviceStatus.OFFLINE) detail.markOutdated();
    }
    setPushes((known) => keepPush(known, record));
  };

  const devices = useMemo(() => withPushes(links.data ?? NONE, pushes), [links.data, pushes]);
  const sockets = useMemo(() => devices.filter(isLinkedAs('SOCKET')), [devices]);
  const meters = useMemo(() => devices.filter(isLinkedAs('METER')), [devices]);
  const linkedPowers = useMemo(() => getLinkedPowers(sockets, meters), [sockets, meters]);
  const areLinksRead = links.data !== undefined;
  useEffect(() => {
    if (areLinksRead) dispatch(updateMicroStorageCommonInfo(linkedPowers));
  }, [dispatch, areLinksRead, linkedPowers]);
  useEffect(() => () => void dispatch(resetMicroStorage()), [dispatch]);

  return {
    houseId,
    timezone,
    answer: detail,
    detail: detail.data ?? null,
    live: useMemo(() => getLiveValues(detail.data, pushes), [detail.data, pushes]),
    onPush,
    linkedDeviceIds: devices.map((device) => device.deviceId),
    sockets,
    meters,
    linkedPowers,
    areLinksKnown: links.state !== 'loading',
    isPartsConfigOn: parts.data?.isOn ?? false,
  };
}
