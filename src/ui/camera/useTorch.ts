import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';

/** State of the light beside a `LiveCamera`. It goes out when another screen opens. */
export function useTorch() {
  const isFocused = useIsFocused();
  const [isTorchOn, setTorchOn] = useState(false);
  useEffect(() => {
    if (!isFocused) setTorchOn(false);
  }, [isFocused]);
  return {
    isTorchOn,
    setTorchOn,
    missTorch() {
      setTorchOn(false);
      HudUtil.showToast(i18nt('own_no_torch'));
    },
  };
}
