import { get, post } from '@/net/client';
import { type Read, smartMode, type Write } from './api';

export const fetchSmartModeEnable4User = ({
  houseId,
  ignoreCheck,
  ...hooks
}: Write<{ ignoreCheck?: boolean }>) =>
  post({ url: `${smartMode(houseId)}/enable/user`, params: { ignoreCheck }, ...hooks });

export const fetchSmartModelUsableState = ({ houseId, ...hooks }: Read) =>
  get({ url: `${smartMode(houseId)}/hasModel`, ...hooks });
