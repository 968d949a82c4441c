import { useCallback, useRef, useState } from 'react';
import { usePolling } from '../../../core/usePolling';
import { type PhoneState, readPhoneState } from '../../../domain/device/nearby/phone';

const EVERY_MS = 2000;

/** Watches the phone's Wi-Fi, Bluetooth and location while the screen is in front; none before the first look. */
export function usePhoneState(isWatching = true): PhoneState | null {
  const [phone, setPhone] = useState<PhoneState | null>(null);
  const newest = useRef(0);
  const read = useCallback(async () => {
    newest.current += 1;
    const number = newest.current;
    const state = await readPhoneState();
    if (number === newest.current) setPhone(state);
  }, []);
  usePolling(read, isWatching ? EVERY_MS : null);
  return phone;
}
