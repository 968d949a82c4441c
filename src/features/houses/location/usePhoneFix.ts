import { useCallback, useEffect, useRef, useState } from 'react';
import { HudUtil } from '../../../core/hud';
import { i18nt } from '../../../core/i18n';
import type { PhonePosition } from '../../../domain/places/model';
import { getPhoneLocation } from '../../../domain/places/phonePosition';

/** Asks the phone where it is, and ignores answers that come too late. */
export function usePhoneFix(onFound: (fix: PhonePosition) => void) {
  const [isLocating, setLocating] = useState(false);
  const asked = useRef(0);
  const found = useRef(onFound);
  found.current = onFound;

  /** People have chosen a place themselves, or have left. */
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
    if (answer.isSuccess) found.current(answer.data);
    else HudUtil.showToast(i18nt('no_permission_location'));
  }, []);
  return { isLocating, locate, drop };
}
