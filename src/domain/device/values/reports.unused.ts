import type { DeviceRealStatus, ParamCategory } from '../model/records';

/** Converts a pushed status and adds its time. */
export const transformWebSocketInfo = <Values extends object>(
  realStatus: DeviceRealStatus | null | undefined,
  transform: (data: ParamCategory[]) => Values,
): Values & { updateTimestamp: number | null } => ({
  ...transform(realStatus?.data ?? []),
  updateTimestamp: realStatus?.collectionTime ?? null,
});
