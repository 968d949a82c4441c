import type { OfHouse } from '@/domain/house/model/records';
import { fetchHouseBasicInfo, fetchHouseDetailInfo } from '@/domain/house/reading/api';
import { silent } from '@/net/client';
import { type ReadHooks, type Result, success } from '@/store/effects';
import type { HouseStateInfo } from './reloadHouse';
import { requestHouseDeviceList } from './workers';

/**
 * Loads everything that screens need of a house. Fails only without the house's own record; the rest may be
 * missing.
 */
export async function getHouseState({
  houseId,
  onHouseInfo,
  ...hooks
}: OfHouse & {
  /** Called with the house's own record, which arrives before the devices. */
  onHouseInfo?(houseInfo: HouseStateInfo['houseInfo']): void;
} & ReadHooks): Promise<Result<HouseStateInfo>> {
  // Silent, so that a failure shows only one message, and users who may not see the devices get none.
  const coming = requestHouseDeviceList({ houseId, needControlInfo: true, ...silent });
  const [basic, detail] = await Promise.all([
    fetchHouseBasicInfo({ houseId, ...hooks }),
    fetchHouseDetailInfo({ houseId, ...hooks, ...silent }),
  ]);
  if (!basic.isSuccess) return basic;
  const { priceInfo } = detail.isSuccess ? detail.data : {};
  const houseInfo = {
    ...basic.data,
    ...(detail.isSuccess && { detail: detail.data, priceInfo, currency: priceInfo?.currency }),
  };
  onHouseInfo?.(houseInfo);
  const devices = await coming;
  return success({
    houseInfo,
    deviceCount: devices.isSuccess ? devices.data.deviceList.length : null,
    deviceInfo: devices.isSuccess ? devices.data : null,
  });
}
