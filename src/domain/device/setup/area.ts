import { AppConfig } from '@/config/AppConfig';
import { EffectActions } from '@/config/EffectActions';
import { getFrontPage } from '@/core/navigation/navigation';
import { wrapperedLocation } from '@/core/phone/location';
import { checkAndRequestPermissionForLocation } from '@/core/phone/permissions';
import { withinTime } from '@/core/withinTime';
import { type Result, success } from '@/store/effects';
import type { Asker } from '@/store/hooks';
import { wait } from '@/store/waits';

type AreaCheck = Result<{ isSupportInArea: boolean }> | null;

/**
 * Without location permission or position the device counts as allowed: only the service can reject it. People may
 * also overlook their browser's question. `whenStopped`: see `wait`.
 */
export async function checkDeviceAreaAvailable(
  ask: Asker,
  { deviceSn, whenStopped }: { deviceSn: string; whenStopped?: Result<never> },
): Promise<AreaCheck> {
  const page = getFrontPage();
  // Before the loading indicator, which would cover the questions. The next page offers the settings itself.
  const isAllowed = await checkAndRequestPermissionForLocation(false);
  // A tapped notification ends the question and opens another page.
  if (getFrontPage() !== page) return null;
  if (!isAllowed) return success({ isSupportInArea: true });
  return wait<AreaCheck>(
    async () => {
      const found = wrapperedLocation(false).catch(() => null);
      const position = await withinTime(found, AppConfig.LOCATION.TIME_OUT);
      if (!position) return success({ isSupportInArea: true });
      const { latitude, longitude } = position;
      const asked = { deviceSn, latitude, longitude, isShowLoading: false };
      return ask(EffectActions.REQUEST_CHECK_DEVICE_AREA_AVAILABLE, asked);
    },
    { whenStopped },
  );
}
