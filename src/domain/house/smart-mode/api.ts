import { ApiConfig } from '../../../config/ApiConfig';
import { get } from '../../../net/client';
import { path } from '../../../net/path';
import type { ReadHooks } from '../../../store/effects';
import type { HouseId } from '../model/records';

/** The service plans each day of a house's batteries itself: the smart mode. */

const smartMode = (houseId: HouseId) => `${ApiConfig.NGINX.MAINTAIN}${path`/station/${houseId}`}/smart-mode`;

export const fetchSmartModeEnable = ({ houseId, ...hooks }: { houseId: HouseId } & ReadHooks) =>
  get({
    url: `${smartMode(houseId)}/enable`,
    params: { platformCode: ApiConfig.SYSTEM.PLATFORM_CODE },
    ...hooks,
  });

export const fetchDeviceSmartMode = ({
  houseId,
  deviceId,
  ...hooks
}: { houseId: HouseId; deviceId: HouseId } & ReadHooks) =>
  get({ url: `${smartMode(houseId)}/device/selected`, params: { deviceId }, ...hooks });
