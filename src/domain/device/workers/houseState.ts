import { silent } from '../../../net/client';
import { type ReadHooks, type Result, success } from '../../../store/effects';
import { fetchHouseBasicInfo, fetchHouseDetailInfo, type OfHouse } from '../../house/api/houses';
import type { HouseStateInfo } from '../houseState';
import { requestHouseDeviceList } from './devices';

/** All that screens need of a house. Without its own record there is none; the rest may be missing. */
export async function getHouseState({
  houseId,
  onHouseInfo,
  signal,
}: OfHouse & {
  /** Told of the house's own record, which is there before its devices. */
  onHouseInfo?(houseInfo: HouseStateInfo['houseInfo']): void;
} & ReadHooks): Promise<Result<HouseStateInfo>> {
  // One failure shows one message, and who may not see the devices sees no error.
  const coming = requestHouseDeviceList({ houseId, needControlInfo: true, ...silent });
  const [basic, detail] = await Promise.all([
    fetchHouseBasicInfo({ houseId, signal }),
    fetchHouseDetailInfo({ houseId, signal, ...silent }),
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
