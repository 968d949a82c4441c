import { type Ref, useImperativeHandle, useState } from 'react';
import { i18nt } from '@/core/i18n';
import { CoverModalView } from '../overlays/CoverModalView';
import { SheetCard } from '../overlays/SheetCard';
import { DatePickerView } from './DatePickerView';
import type { DatePickerType, MaxDate, PickerResult, PickerStart } from './datePickerRules';

export interface DatePickerOptions {
  mode?: DatePickerType;
  /** Latest day that can be chosen. */
  maxDate?: MaxDate;
  /** Initial value. Missing parts come from the current time. */
  date?: PickerStart | null;
  title?: string;
}
export interface DatePickerHandle {
  showPicker(options?: DatePickerOptions): void;
}

export interface DatePickerModalViewProps {
  ref?: Ref<DatePickerHandle>;
  /** Called with a date in date modes, with a time in time modes. */
  onConfirmPress(result: PickerResult): void;
}

/** Date and time picker at the bottom of the screen. Open it with `showPicker`. */
export function DatePickerModalView({ ref, onConfirmPress }: DatePickerModalViewProps) {
  const [isVisible, setVisible] = useState(false);
  const [{ mode, maxDate, date, title }, setOptions] = useState<DatePickerOptions>({});
  useImperativeHandle(ref, () => ({
    showPicker(options = {}) {
      setOptions(options);
      setVisible(true);
    },
  }));
  const hide = () => setVisible(false);
  return (
    <CoverModalView visible={isVisible} onCancel={hide}>
      <SheetCard
        title={title}
        label={i18nt(mode?.includes('HH') ? 'display_set_7' : 'display_set_6')}
        onClose={hide}
      >
        <DatePickerView
          type={mode}
          start={date ?? undefined}
          maxDate={maxDate}
          onDateChange={(result) => {
            hide();
            onConfirmPress(result);
          }}
        />
      </SheetCard>
    </CoverModalView>
  );
}
