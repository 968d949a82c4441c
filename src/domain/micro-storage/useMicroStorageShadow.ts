import { useAppSelector } from '@/store/hooks';

/** Reserve in percent if the unit reports none. */
const DEFAULT_RESERVE = 5;

/** Returns the settings of the open unit. */
export function useMicroStorageShadow() {
  const { info, strategyInfo } = useAppSelector(({ microStorage }) => microStorage);
  return {
    ...strategyInfo,
    /** Null until the unit is loaded. */
    emergencyPowerRatio: info.paramCategoryList && (strategyInfo.emergencyPower ?? DEFAULT_RESERVE),
  };
}
