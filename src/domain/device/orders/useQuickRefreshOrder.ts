import { useCallback, useEffect } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { useMayOrder } from '@/domain/house/current/rights';
import { silent } from '@/net/client';
import type { FailureHooks } from '@/store/effects';
import { type Asker, useAppSelector, useAsk } from '@/store/hooks';
import type { BehindGateway } from '../model/gateways';
import type { DeviceId } from '../model/records';
import { useOrder } from './sendOrder';

interface QuickRefreshOrder {
  device: BehindGateway & { deviceId: DeviceId | null };
  /** Called when the service has accepted the order. */
  onSent(): void;
}

/**
 * Switches on the quick mode of a device behind a gateway: without a message when its screen opens, and
 * whenever the user wants it. The device ends it by itself.
 */
export function useQuickRefreshOrder({ device, onSent }: QuickRefreshOrder) {
  const { deviceId, gatewayId, gatewaySn, parentId, parentSn } = device;
  // `findGateway` would name the device itself if it has none.
  const hasGateway = Boolean((gatewayId || parentId) && (gatewaySn || parentSn));
  const houseId = useAppSelector(({ house }) => house.houseId);
  const isAllowed = useMayOrder() && hasGateway;
  const ask = useAsk(deviceId);
  const order = useOrder(deviceId);

  const send = useCallback(
    async (sender: Asker, hooks: FailureHooks) => {
      if (!isAllowed || !deviceId || houseId === null) return null;
      const asked = { houseId, deviceId, ...hooks };
      const answer = await sender(EffectActions.REQUEST_UPDATE_MICRO_STORAGE_QUICK_REFRESH_STATE, asked);
      if (answer?.isSuccess) onSent();
      return answer;
    },
    [isAllowed, deviceId, houseId, onSent],
  );

  // Only orders that people have started are followed.
  useEffect(() => {
    void send(ask, silent);
  }, [send, ask]);

  return { handleOpenQuickRefreshControlAction: isAllowed ? () => order(send) : undefined };
}
