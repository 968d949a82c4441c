import { EffectActions } from '@/config/EffectActions';
import { silent } from '@/net/client';
import { untilLater } from '@/net/reachability';
import { failure } from '@/store/effects';
import { createAsker } from '@/store/hooks';
import { tellLateResult } from '@/store/lateWrites';
import type { AppDispatch } from '@/store/state';
import { inTurn } from '@/store/turns';
import { type Consent, type ConsentSubject, findConsentDevice } from './useDeviceProtocol';

/** Two minutes in all: phones may stay on a device's own Wi-Fi, without internet access, until people switch. */
const TRIES = 7;

const nameTurn = (gatewaySn: ConsentSubject['gatewaySn']) => `consent to ${gatewaySn}`;

/**
 * Records the user's consent once the device is set up. Runs in the background, even after the page has closed,
 * with several tries. Shows a message if all of them fail.
 */
export async function agreeProtocol(
  dispatch: AppDispatch,
  { protocolIdList, gatewaySn, houseId }: Consent,
): Promise<void> {
  if (!protocolIdList.length) return;
  const ask = createAsker(dispatch);
  await inTurn(nameTurn(gatewaySn), async () => {
    for (let tries = 0; tries < TRIES; tries += 1) {
      if (tries) await untilLater(tries - 1);
      const device = await findConsentDevice(ask, gatewaySn);
      if (!device?.isSuccess) continue;
      const consent = { ...device.data, houseId, protocolIdList, ...silent };
      const answer = await ask(EffectActions.REQUEST_DEVICE_AGREE_PROTOCOL, consent);
      if (answer?.isSuccess) return;
    }
    tellLateResult(failure(), 'own_consent_not_saved');
  });
}

/** Until then the service does not know what people have agreed to. */
export const untilConsentRecorded = (gatewaySn: ConsentSubject['gatewaySn']): Promise<void> =>
  inTurn(nameTurn(gatewaySn), async () => {});
