import { useAppSelector } from '../../store/hooks';

/** What a unit keeps in reserve when it does not say, in percent. */
const DEFAULT_RESERVE = 5;

/** The settings of the open unit. */
export function useMicroStorageShadow() {
  const { info, strategyInfo } = useAppSelector(({ microStorage }) => microStorage);
  return {
    ...strategyInfo,
    /** Null as long as the unit has not been read. */
    emergencyPowerRatio: info.paramCategoryList && (strategyInfo.emergencyPower ?? DEFAULT_RESERVE),
  };
}
