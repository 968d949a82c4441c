import { useEffect } from 'react';
import { HudUtil } from '../../core/hud';
import { i18nt } from '../../core/i18n';
import { wayTo } from '../../core/navigation/navigation';
import type { DeviceId } from '../device/model/records';

/** A unit that has just been given other devices to serve. */
interface LinkedUnit {
  houseId: DeviceId;
  deviceId: DeviceId;
  gatewayId?: DeviceId | null;
}
type Listener = (unit: LinkedUnit) => void;
const listeners = new Set<Listener>();

/** For the screen that has linked them, when people put the rest off. */
export const tellDeviceLinked: Listener = (unit) => {
  for (const tell of listeners) tell(unit);
};

async function askAboutOutput(unit: LinkedUnit): Promise<void> {
  const openOutput = wayTo('MicroStorageACOutputPowerPage', unit);
  const question = { message: i18nt('ms_output_power_17'), confirmText: i18nt('device_link_20') };
  if (openOutput && (await HudUtil.ask(question))) openOutput();
}

/** For settings pages from which devices are linked: asks once more whether the unit's output still suits them. */
export function useDeviceLinkedModal(): void {
  useEffect(() => {
    const ask: Listener = (unit) => void askAboutOutput(unit);
    listeners.add(ask);
    return () => void listeners.delete(ask);
  }, []);
}
