import { ApiConfig } from '@/config/ApiConfig';
import { toYesOrNo } from '@/core/values/json';
import { get } from '@/net/client';
import { path } from '@/net/path';
import type { ReadHooks } from '@/store/effects';
import type { DeviceId } from '../model/records';

const { MAINTAIN } = ApiConfig.NGINX;
type InHouse = { houseId: DeviceId };

export const checkPlantHasMeterUnconfigured = ({ houseId, ...hooks }: InHouse & ReadHooks) =>
  get({
    url: MAINTAIN + path`/power/system/${houseId}/meter/unconfigured`,
    dataTransformer: toYesOrNo,
    ...hooks,
  });
