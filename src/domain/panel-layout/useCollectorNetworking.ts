import { useCallback, useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { isSame } from '@/core/values/json';
import { GatewayNetworkingMode } from '@/domain/device/model/gateways';
import type { DeviceId } from '@/domain/device/model/records';
import type { CollectorNetworkingInfo } from '@/domain/house/networking/transforms';
import { silent } from '@/net/client';
import { useRetry } from '@/net/useRetry';
import { useAppSelector, useAsk } from '@/store/hooks';

const checkIsSupportOptimizerNetworking = (mode: unknown): boolean =>
  isSame(mode, GatewayNetworkingMode.OPMESH);

const NOTHING: CollectorNetworkingInfo = {
  collectorDeviceInfoDtoList: [],
  hasUnNetworkedCollector: false,
  pvModuleCount: 0,
  stationLayoutUseScene: 0,
  showReplaceOptimizerMenu: false,
};

/** Returns the loggers of a house, by default the current one, and which of them have an optimizer network. */
export function useCollectorNetworking(plantId?: DeviceId | null) {
  const currentId = useAppSelector(({ house }) => house.houseId);
  const houseId = plantId ?? currentId;
  const ask = useAsk(houseId);
  const [isLoading, setLoading] = useState(false);
  /** Last successful answer. Later failures do not clear it. */
  const [answered, setAnswered] = useState<{ houseId: DeviceId; info?: CollectorNetworkingInfo } | null>(
    null,
  );

  const [failedAt, setFailedAt] = useState<number | null>(null);
  const requestData = useCallback(
    async (byItself = false) => {
      if (houseId === null) return;
      setLoading(true);
      const answer = await ask(EffectActions.REQUEST_PLANT_COLLECTOR_NETWORKING_INFO, {
        plantId: houseId,
        ...(byItself && silent),
      });
      if (!answer) return;
      setLoading(false);
      setFailedAt(answer.isSuccess ? null : Date.now());
      setAnswered((known) => ({
        houseId,
        info: answer.isSuccess ? answer.data : known?.houseId === houseId ? known.info : undefined,
      }));
    },
    [ask, houseId],
  );
  useRetry(failedAt, requestData);

  const isAnswered = answered !== null && answered.houseId === houseId;
  const info = (isAnswered && answered.info) || NOTHING;
  return {
    isLoading,
    isFirstRequestFinished: isAnswered,
    allCollectorList: info.collectorDeviceInfoDtoList,
    opCollectorList: info.collectorDeviceInfoDtoList.filter(({ networkingJoin }) =>
      checkIsSupportOptimizerNetworking(networkingJoin),
    ),
    hasUnNetworkedCollector: info.hasUnNetworkedCollector,
    pvModuleCount: info.pvModuleCount,
    stationLayoutUseScene: info.stationLayoutUseScene,
    isChangeOptimizerEnable: info.showReplaceOptimizerMenu,
    requestData,
  };
}
