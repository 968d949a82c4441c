import { useCallback, useEffect, useRef, useState } from 'react';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { checkIsSupportLocation } from '@/core/phone/location';
import { checkLocationPermission } from '@/core/phone/permissions';
import type { PhonePosition } from '@/domain/places/model';
import { getPhoneLocation } from '@/domain/places/phonePosition';

/** False if people have not allowed the phone's position or switched it off. Never asks them. */
export const checkIsLocatable = async (): Promise<boolean> =>
  (await checkLocationPermission()) && (await checkIsSupportLocation());

/** Loads the phone's position. Late answers are ignored. */
export function usePhoneFix(
  onFound: (fix: PhonePosition) => void,
  tellFailure: (text: string) => void = HudUtil.showToast,
) {
  const [isLocating, setLocating] = useState(false);
  const asked = useRef(0);
  const found = useRef(onFound);
  found.current = onFound;

  /** Called when people choose a place themselves, and when they leave. */
  const drop = useCallback(() => {
    asked.current += 1;
    setLocating(false);
  }, []);
  useEffect(() => drop, [drop]);

  const locate = useCallback(async () => {
    const mine = ++asked.current;
    setLocating(true);
    const answer = await getPhoneLocation({ isNeedAddress: true });
    if (mine !== asked.current) return;
    setLocating(false);
    if (answer.isSuccess) {
      found.current(answer.data);
      return;
    }
    tellFailure(i18nt((await checkIsLocatable()) ? 'own_no_position' : 'no_permission_location'));
  }, [tellFailure]);
  return { isLocating, locate, drop };
}
