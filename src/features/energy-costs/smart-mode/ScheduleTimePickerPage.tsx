import { useRef, useState } from 'react';
import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { useParams } from '@/core/navigation/params';
import { returnResult } from '@/core/navigation/results';
import { parseDateTime } from '@/core/values/dates';
import { MenuCellView } from '@/ui/controls/cells';
import { type DatePickerHandle, DatePickerModalView } from '@/ui/dates/DatePickerModalView';
import { DatePickerType } from '@/ui/dates/datePickerRules';
import { FormPage } from '@/ui/forms/FormPage';
import { ActionList } from '@/ui/overlays/ActionList';
import { CoverModalView } from '@/ui/overlays/CoverModalView';
import { RowsCard } from '@/ui/page/Card';
import { parseTimeOfDay, REPEAT_MODES, type RepeatMode, type Timer } from './schedule';

declare module '@/core/navigation/params' {
  interface RouteParams {
    /** Returned to the page of the schedule. */
    ScheduleTimePickerPage: Timer;
  }
}
declare module '@/core/navigation/results' {
  interface RouteResults {
    timer: Timer;
  }
}

const MODES = Object.keys(REPEAT_MODES) as RepeatMode[];

export function ScheduleTimePickerPage() {
  const initial = useParams('ScheduleTimePickerPage');
  const [repeatMode, setRepeatMode] = useState(initial.repeatMode);
  const [timestamp, setTimestamp] = useState(initial.timestamp);
  const [isRepeatOpen, setRepeatOpen] = useState(false);
  const clock = useRef<DatePickerHandle>(null);
  const closeRepeat = () => setRepeatOpen(false);
  const timeTitle = i18nt('schedule_timer_picker_3');
  return (
    <FormPage
      canSubmit={Boolean(repeatMode && timestamp)}
      onSubmit={() => returnResult('timer', { repeatMode, timestamp }, 'ScheduleAddPage')}
    >
      <RowsCard>
        {[
          <MenuCellView
            key="repeat"
            leftTitle={i18nt('schedule_timer_picker_2')}
            rightValue={repeatMode ? i18nt(REPEAT_MODES[repeatMode]) : AppConfig.NO_DATA_SHOW}
            onPress={() => setRepeatOpen(true)}
          />,
          <MenuCellView
            key="time"
            leftTitle={timeTitle}
            rightValue={parseTimeOfDay(timestamp) ?? AppConfig.NO_DATA_SHOW}
            onPress={() =>
              clock.current?.showPicker({
                mode: DatePickerType.TIME,
                date: parseDateTime(timestamp),
                title: timeTitle,
              })
            }
          />,
        ]}
      </RowsCard>
      <CoverModalView visible={isRepeatOpen} onCancel={closeRepeat}>
        <ActionList
          titles={MODES.map((mode) => i18nt(REPEAT_MODES[mode]))}
          selectedIndex={repeatMode ? MODES.indexOf(repeatMode) : -1}
          onPick={(index) => {
            setRepeatMode(MODES[index]);
            closeRepeat();
          }}
          onCancel={closeRepeat}
        />
      </CoverModalView>
      <DatePickerModalView
        ref={clock}
        onConfirmPress={(time) =>
          !('year' in time) && setTimestamp(new Date().setHours(time.hour, time.minute, 0, 0))
        }
      />
    </FormPage>
  );
}
