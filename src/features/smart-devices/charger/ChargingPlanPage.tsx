import { useRef, useState } from 'react';
import { i18nt } from '@/core/i18n';
import { get24HourMode } from '@/core/settings';
import { parseDateComponent } from '@/core/values/dates';
import { MenuCellView } from '@/ui/controls/cells';
import { Switcher } from '@/ui/controls/Switcher';
import { type DatePickerHandle, DatePickerModalView } from '@/ui/dates/DatePickerModalView';
import { DatePickerType } from '@/ui/dates/datePickerRules';
import { RowsCard, SectionTitle } from '@/ui/page/Card';
import { PageView } from '@/ui/page/PageView';
import { SubText } from '@/ui/text/SubText';

const TIMES = { start: 'charging_plan2', end: 'charging_plan3' } as const;
type TimeName = keyof typeof TIMES;
const MIDNIGHT = { hour: 0, minute: 0 };

/** Daily charging plan of a car. Nothing stores it yet, as no charger can be linked. */
export function ChargingPlanPage() {
  const [isPlanOn, setPlanOn] = useState(false);
  const [times, setTimes] = useState({ start: MIDNIGHT, end: MIDNIGHT });
  const picked = useRef<TimeName>('start');
  const picker = useRef<DatePickerHandle>(null);
  const pick = (name: TimeName) => {
    picked.current = name;
    const { hour, minute } = times[name];
    const halfDay = { hour: hour % 12 || (hour ? 12 : 0), minute, isAm: hour < 12 };
    picker.current?.showPicker({
      title: i18nt(TIMES[name]),
      ...(get24HourMode()
        ? { mode: DatePickerType.TIME, date: times[name] }
        : { mode: DatePickerType.HALF_TIME, date: halfDay }),
    });
  };
  const toRow = (name: TimeName) => (
    <MenuCellView
      key={name}
      leftTitle={i18nt(TIMES[name])}
      rightValue={parseDateComponent(times[name], 'HH:mm')}
      onPress={() => pick(name)}
    />
  );
  return (
    <PageView>
      <SectionTitle>{i18nt('charging_plan')}</SectionTitle>
      <SubText preset="note">{i18nt('charging_plan1')}</SubText>
      <RowsCard>
        {[
          toRow('start'),
          toRow('end'),
          <MenuCellView
            key="switch"
            leftTitle={i18nt('charging_plan4')}
            rightView={
              <Switcher
                label={i18nt('charging_plan4')}
                on={isPlanOn}
                onPress={() => setPlanOn((isOn) => !isOn)}
              />
            }
          />,
        ]}
      </RowsCard>
      <DatePickerModalView
        ref={picker}
        onConfirmPress={(time) =>
          'hour' in time &&
          setTimes((known) => ({ ...known, [picked.current]: { hour: time.hour, minute: time.minute } }))
        }
      />
    </PageView>
  );
}
