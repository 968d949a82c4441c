import { useCallback, useEffect, useState } from 'react';
import { EffectActions } from '../../../config/EffectActions';
import { HudUtil } from '../../../core/hud';
import { i18nt } from '../../../core/i18n';
import { silent } from '../../../net/client';
import { parserAllErrorCode } from '../../../net/firmwareCodes';
import { useAppDispatch, useAppSelector, useAsk } from '../../../store/hooks';
import { type BehindGateway, findGateway } from '../model/gateways';
import type { DeviceId } from '../model/records';
import { orderSent } from './followOrder';

interface QuickRefreshOrder {
  device: BehindGateway & { deviceId: DeviceId | null };
  /** Runs when the order is on its way to the device. */
  onSent(): void;
  /** Shows that the service is being asked; what it returns hides it again. */
  showProgress(): () => void;
}

/**
 * Lets a device behind a gateway send faster for a while: by itself when its screen opens, without a word, and
 * when people ask for it. The device ends it alone.
 */
export function useQuickRefreshOrder({ device, onSent, showProgress }: QuickRefreshOrder) {
  const { deviceId } = device;
  const { gatewayId, gatewaySn } = findGateway(device);
  const houseId = useAppSelector(({ house }) => house.houseId);
  const ask = useAsk(deviceId);
  const dispatch = useAppDispatch();
  /** People asked for the one on its way. */
  const [isByHand, setByHand] = useState(false);

  const send = useCallback(
    async (hooks: { errorHandler(status: number, code?: string): boolean }) => {
      if (!gatewayId || !gatewaySn || !deviceId || houseId === null) return;
      const asked = { houseId, deviceId, ...hooks };
      const answer = await ask(EffectActions.REQUEST_UPDATE_MICRO_STORAGE_QUICK_REFRESH_STATE, asked);
      if (!answer?.isSuccess) return;
      dispatch(orderSent());
      onSent();
    },
    [ask, dispatch, deviceId, houseId, gatewayId, gatewaySn, onSent],
  );

  useEffect(() => {
    setByHand(false);
    void send({ ...silent, errorHandler: (status) => status !== 401 });
  }, [send]);

  async function handleOpenQuickRefreshControlAction(): Promise<void> {
    setByHand(true);
    const hideProgress = showProgress();
    await send({
      errorHandler(status, code) {
        // The end of a session is the client's to tell.
        if (status === 401) return false;
        HudUtil.showToast(parserAllErrorCode(code) || i18nt('set_failed'));
        return true;
      },
    });
    hideProgress();
  }
  return { handleOpenQuickRefreshControlAction, isByHand };
}
