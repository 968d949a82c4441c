import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { i18nt } from '@/core/i18n';
import { get24HourMode } from '@/core/settings';
import { parseCurrentDateTime } from '@/core/values/dates';
import type { DayPlanPeriod } from '@/domain/micro-storage/plans/periods';
import { type DatePickerHandle, DatePickerModalView } from '@/ui/dates/DatePickerModalView';
import { DatePickerType } from '@/ui/dates/datePickerRules';
import { getFirstHour, type TimeField, toRangeTime } from './editing';

/** The end of a range that is being chosen. */
export interface RangeEnd<Kind> {
  kind: Kind;
  index: number;
  field: TimeField;
}
export interface HourPickerHandle<Kind> {
  showPicker(end: RangeEnd<Kind>, range: DayPlanPeriod): void;
}

export const RANGE_ENDS = {
  startTime: 'device_micro_storage_cd_4',
  endTime: 'device_micro_storage_cd_5',
} as const;

/**
 * Chooses the start or end of a range. Only whole hours, because the unit stores one state and one power per
 * hour.
 */
export function HourPicker<Kind>({
  ref,
  gaps,
  onPick,
}: {
  ref: Ref<HourPickerHandle<Kind>>;
  /** Hours without a range. */
  gaps?: DayPlanPeriod[];
  onPick(end: RangeEnd<Kind>, time: string): void;
}) {
  const picker = useRef<DatePickerHandle>(null);
  const [end, setEnd] = useState<RangeEnd<Kind>>();
  useImperativeHandle(ref, () => ({
    showPicker(chosen, range) {
      setEnd(chosen);
      picker.current?.showPicker({
        mode: get24HourMode() ? DatePickerType.TIME_HOUR : DatePickerType.HALF_TIME_HOUR,
        date: { hour: getFirstHour(range, chosen.field, parseCurrentDateTime().hour, gaps) },
        title: i18nt(RANGE_ENDS[chosen.field]),
      });
    },
  }));
  return (
    <DatePickerModalView
      ref={picker}
      onConfirmPress={(result) => {
        if (end && 'hour' in result) onPick(end, toRangeTime(end.field, result.hour ?? 0));
      }}
    />
  );
}
