import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { navigateByRoot } from '@/core/navigation/navigation';
import type { DeviceId } from '@/domain/device/model/records';

/** A unit whose linked devices have just changed. */
interface LinkedUnit {
  houseId: DeviceId;
  deviceId: DeviceId;
  gatewayId?: DeviceId | null;
}
type Listener = (unit: LinkedUnit) => void;
const listeners = new Set<Listener>();

/** Called by the linking screen if people postpone the remaining steps. */
export const tellDeviceLinked: Listener = (unit) => {
  for (const tell of listeners) tell(unit);
};

async function askAboutOutput(unit: LinkedUnit): Promise<void> {
  const question = { message: i18nt('ms_output_power_17'), confirmText: i18nt('device_link_20') };
  if (await HudUtil.ask(question)) navigateByRoot('MicroStorageACOutputPowerPage', unit);
}

/** For settings pages that lead to linking: asks afterwards whether the control of the unit's output still fits. */
export function useDeviceLinkedModal(): void {
  const navigation = useNavigation();
  useEffect(() => {
    const ask: Listener = (unit) => {
      // People may have begun on the page that controls the output, which is still above this one.
      if (navigation.isFocused()) void askAboutOutput(unit);
    };
    listeners.add(ask);
    return () => void listeners.delete(ask);
  }, [navigation]);
}
