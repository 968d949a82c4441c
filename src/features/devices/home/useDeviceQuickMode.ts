import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { QuickRefreshState } from '@/config/enums';
import { limitToNow } from '@/core/clock';
import type { DevicePushRecord } from '@/domain/device/model/records';
import { useLiveDevices } from '@/domain/device/values/useLiveDevices';
import { useQuickRefresh } from '@/domain/house/quick-refresh/useQuickRefresh';
import { useAppSelector, useAsk } from '@/store/hooks';
import { getNewest, getQuickValues } from './quickValues';
import type { DeviceHome } from './useDeviceHome';

/** The quick mode of one device, which then reports every second for about two minutes. */
export function useDeviceQuickMode({ device, info, reload }: DeviceHome) {
  const houseId = useAppSelector(({ house }) => house.houseId);
  const { deviceId = null, deviceSn, productId } = device;
  const ask = useAsk(deviceId);
  const askState = useCallback(
    async () =>
      deviceId === null ? null : ask(EffectActions.REQUEST_DEVICE_QUICK_REFRESH_STATUS, { deviceId }),
    [deviceId, ask],
  );
  const { quickRefreshState, requestState, startQuickRefresh, applyPushedState, postLogPoint } =
    useQuickRefresh({ houseId, device: { deviceId: deviceId ?? '', deviceSn, productId }, askState });

  const [pushed, setPushed] = useState<{ of: typeof deviceId; record: DevicePushRecord } | null>(null);
  useLiveDevices([deviceId], (record) => {
    if (!record.collectionTime || !record.realStatus) return;
    const { refreshStatus } = record.realStatus;
    // Only the quick mode shows these values: storing others would re-render the page for nothing.
    if (refreshStatus) setPushed({ of: deviceId, record });
    applyPushedState(refreshStatus);
  });
  const isOn = quickRefreshState === QuickRefreshState.ENABLE;
  const asked = useMemo(() => info && { ...info, collectionTime: limitToNow(info.collectionTime) }, [info]);
  const newest = getNewest(asked, pushed?.of === deviceId ? pushed.record : null);

  // Otherwise figures and chart would be older than the live values shown before them.
  const wasOn = useRef(isOn);
  useEffect(() => {
    if (wasOn.current !== isOn) reload();
    wasOn.current = isOn;
  }, [isOn, reload]);

  const [isExplained, setExplained] = useState(false);
  return {
    isOn,
    collectionTime: newest.time,
    values: getQuickValues(newest.data),
    requestState,
    bar: {
      state: quickRefreshState,
      onStartPress: startQuickRefresh,
      onIlluPress() {
        postLogPoint({ eventName: 'click_device_speed_mode_tips' });
        setExplained(true);
      },
    },
    explanation: { isVisible: isExplained, onClosePress: () => setExplained(false) },
  };
}
