import { useMemo } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { addFirebaseLogEvent } from '@/core/analytics';
import { navigateByRoot } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { getDecimalPointType, getTemperatureUnit } from '@/core/settings';
import { useDeviceHomeAnswer } from '@/domain/device/home/useDeviceHomeAnswer';
import { checkDeviceIsGateway, parseDeviceTypeDesc } from '@/domain/device/model/deviceTypes';
import { parseDeviceAndHealthStatus } from '@/domain/device/model/statuses';
import { createDeviceRtViewConfig } from '@/domain/device/values/detailView';
import { useAppSelector } from '@/store/hooks';

/** Everything a device measures. */
export function useDeviceMoreInfo() {
  const opened = useParams('DeviceMoreInfoPage');
  const { deviceId } = opened;
  const houseId = useAppSelector(({ house }) => house.houseId);
  const houseZone = useAppSelector(({ house }) => house.info.timezone);
  const { data: detail, ...answer } = useDeviceHomeAnswer(
    houseId !== null && deviceId ? `${houseId} ${deviceId}` : null,
    (ask) => ask(EffectActions.REQUEST_DEVICE_DETAIL_INFO, { houseId: houseId!, deviceId }),
  );
  const deviceType = detail?.type || opened.deviceType;
  const deviceSn = detail?.deviceSn || opened.deviceSn;
  const title = detail?.name || opened.deviceName || parseDeviceTypeDesc(deviceType) + (deviceSn ?? '');
  const categories = useMemo(
    () =>
      detail ? createDeviceRtViewConfig(detail, getTemperatureUnit(), getDecimalPointType(), deviceType) : [],
    [detail, deviceType],
  );

  const hasHistory = detail?.productId && !checkDeviceIsGateway(deviceType);
  const openHistory = () => {
    addFirebaseLogEvent('device_infor_history');
    if (!detail || !deviceId) return;
    const { productId, collectionTime, timeZone } = detail;
    navigateByRoot('DeviceHistoryChartPage', {
      deviceInfo: { deviceId, productId, collectionTime, timeZone, deviceName: title },
    });
  };
  return {
    ...answer,
    title,
    categories,
    openHistory: hasHistory ? openHistory : undefined,
    status: detail && parseDeviceAndHealthStatus(detail.deviceState).commStatus,
    time: detail?.collectionTime,
    timezone: houseZone || detail?.timeZone,
  };
}
