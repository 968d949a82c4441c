import { useCallback, useRef, useState } from 'react';
import { usePolling } from '@/core/usePolling';
import { type PhoneState, readPhoneState } from '@/domain/device/nearby/phone';

const EVERY_MS = 2000;

/**
 * Watches Wi-Fi, Bluetooth and location of the phone while the screen is in front. Null before the first
 * result.
 */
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
