import { useMemo } from 'react';
import { shallowEqual } from 'react-redux';
import { useToday } from '@/core/useToday';
import { compareYearMonthDay } from '@/core/values/dates';
import { currencyUnitCovert } from '@/core/values/units';
import { selectNewestDay } from '@/domain/house/current/slice';
import { traitsOf } from '@/domain/house/model/kinds';
import { getShownCurrency } from '@/domain/house/prices/currency';
import { useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/state';
import type { ReportHouse } from './model';

const selectTraits = ({ house: { info } }: RootState) => traitsOf(info);

/** Returns the current house for the report, or null until it is known, and the day of its newest data. */
export function useReportHouse() {
  const houseId = useAppSelector(({ house }) => house.houseId);
  const timezone = useAppSelector(({ house }) => house.info.timezone);
  const traits = useAppSelector(selectTraits, shallowEqual);
  const currency = useAppSelector(({ house: { info } }) => info.currency ?? info.cityCurrency);
  const house = useMemo((): ReportHouse | null => {
    if (houseId === null || !timezone || traits.gridKey == null) return null;
    const { unit } = currencyUnitCovert({ value: 0, currency: getShownCurrency(currency), isConvert: false });
    return { houseId, timezone, currency: unit, ...traits };
  }, [houseId, timezone, traits, currency]);

  const today = useToday(timezone);
  const reported = useAppSelector(selectNewestDay, shallowEqual);
  // There are no data for the future, whatever the house's clock says.
  const newestDay = reported && compareYearMonthDay(reported, today) < 0 ? reported : today;
  return { house, today, newestDay };
}
