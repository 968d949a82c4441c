import { PeriodType } from '@/config/enums';
import { i18nt } from '@/core/i18n';
import { UnitType } from '@/core/values/units';
import { useAppSelector } from '@/store/hooks';
import { PeriodChart } from '@/ui/charts';
import { PeriodBar } from '@/ui/dates/PeriodBar';
import { useDateBar } from '@/ui/dates/useDateBar';
import { PageView } from '@/ui/page/PageView';

const PERIODS = [PeriodType.Week, PeriodType.Month, PeriodType.Year];

/** Energy charged in a week, month or year. Always empty, as no charger can be linked yet. */
export function ChargingRecordPage() {
  const timezone = useAppSelector(({ house }) => house.info.timezone) || undefined;
  const dates = useDateBar({ timezone, periodList: PERIODS, initialPeriod: PeriodType.Week });
  const charged = {
    key: 'charge',
    title: i18nt('report_charged'),
    color: 'chart39C75D',
    unit: UnitType.ENERGY,
  } as const;
  return (
    <PageView isScrolling={false}>
      <PeriodBar {...dates.bar} />
      <PeriodChart {...dates.shown} parameters={[charged]} layout="page" />
    </PageView>
  );
}
