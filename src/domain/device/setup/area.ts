import { AppConfig } from '@/config/AppConfig';
import { EffectActions } from '@/config/EffectActions';
import { wrapperedLocation } from '@/core/phone/location';
import { checkAndRequestPermissionForLocation } from '@/core/phone/permissions';
import { withinTime } from '@/core/withinTime';
import { type Result, success } from '@/store/effects';
import type { Asker } from '@/store/hooks';

/**
 * Without location permission or position the device counts as allowed: only the service can reject it. People may
 * also overlook their browser's question.
 */
export async function checkDeviceAreaAvailable(
  ask: Asker,
  { deviceSn, isShowLoading = true }: { deviceSn: string; isShowLoading?: boolean },
): Promise<Result<{ isSupportInArea: boolean }> | null> {
  const isAllowed = await checkAndRequestPermissionForLocation();
  const find = () => wrapperedLocation(false).catch(() => null);
  const position = isAllowed && (await withinTime(find(), AppConfig.LOCATION.TIME_OUT));
  if (!position) return success({ isSupportInArea: true });
  const { latitude, longitude } = position;
  return ask(EffectActions.REQUEST_CHECK_DEVICE_AREA_AVAILABLE, {
    deviceSn,
    latitude,
    longitude,
    isShowLoading,
  });
}
