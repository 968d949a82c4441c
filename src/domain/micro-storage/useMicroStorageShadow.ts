import { useAppSelector } from '../../store/hooks';

/** What a unit keeps in reserve when it does not say, in percent. */
const DEFAULT_RESERVE = 5;

/** The settings of the open unit, and whether it has carried out what it was told last. */
export function useMicroStorageShadow() {
  const { info, strategyInfo, order } = useAppSelector(({ microStorage }) => microStorage);
  return {
    ...strategyInfo,
    /** For `useOrderToasts`. */
    order,
    isStrategySuccess: order.ended?.isSuccess ?? false,
    /** Null as long as the unit has not been read. */
    emergencyPowerRatio: info.paramCategoryList && (strategyInfo.emergencyPower ?? DEFAULT_RESERVE),
  };
}
