import { useCallback, useEffect } from 'react';
import { EffectActions } from '../../../config/EffectActions';
import { HudUtil } from '../../../core/hud';
import { i18nt } from '../../../core/i18n';
import { isLeftToPage, silent } from '../../../net/client';
import { parserAllErrorCode } from '../../../net/firmwareCodes';
import { useAppDispatch, useAppSelector, useAsk } from '../../../store/hooks';
import { useMayOrder } from '../../house/rights';
import { type BehindGateway, findGateway } from '../model/gateways';
import type { DeviceId } from '../model/records';
import { followOrder } from './sentOrders';

interface QuickRefreshOrder {
  device: BehindGateway & { deviceId: DeviceId | null };
  /** Called when the service has accepted the order. */
  onSent(): void;
  /** Shows a progress indicator. Returns the function that hides it. */
  showProgress(): () => void;
}

/**
 * Switches on the quick mode of a device behind a gateway: without a message when its screen opens, and
 * whenever the user wants it. The device ends it by itself.
 */
export function useQuickRefreshOrder({ device, onSent, showProgress }: QuickRefreshOrder) {
  const { deviceId } = device;
  const { gatewayId, gatewaySn } = findGateway(device);
  const houseId = useAppSelector(({ house }) => house.houseId);
  const isAllowed = useMayOrder();
  const ask = useAsk(deviceId);
  const dispatch = useAppDispatch();

  const send = useCallback(
    async (hooks: { errorHandler(status: number, code?: string): boolean }) => {
      if (!isAllowed || !gatewayId || !gatewaySn || !deviceId || houseId === null) return;
      const asked = { houseId, deviceId, ...hooks };
      const answer = await ask(EffectActions.REQUEST_UPDATE_MICRO_STORAGE_QUICK_REFRESH_STATE, asked);
      if (answer?.isSuccess) onSent();
      return answer;
    },
    [ask, isAllowed, deviceId, houseId, gatewayId, gatewaySn, onSent],
  );

  useEffect(() => {
    void send(silent);
  }, [send]);

  async function handleOpenQuickRefreshControlAction(): Promise<void> {
    const hideProgress = showProgress();
    const answer = await send({
      errorHandler(status, code) {
        if (!isLeftToPage(status)) return false;
        HudUtil.showToast(parserAllErrorCode(code) || i18nt('set_failed'));
        return true;
      },
    });
    hideProgress();
    // Only report orders that the user has started.
    if (answer?.isSuccess) dispatch(followOrder(answer.data));
  }
  return {
    handleOpenQuickRefreshControlAction: isAllowed ? handleOpenQuickRefreshControlAction : undefined,
  };
}
