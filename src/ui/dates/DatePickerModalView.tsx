import { type Ref, useImperativeHandle, useState } from 'react';
import { CoverModalView } from '../overlays/CoverModalView';
import { SheetCard } from '../overlays/SheetCard';
import { DatePickerView } from './DatePickerView';
import type { DatePickerType, MaxDate, PickerResult, PickerStart } from './datePickerRules';

export interface DatePickerOptions {
  mode?: DatePickerType;
  /** The latest day that may be chosen. */
  maxDate?: MaxDate;
  /** Where the wheels start; what is missing comes from the clock. */
  date?: PickerStart | null;
  title?: string;
}
export interface DatePickerHandle {
  showPicker(options?: DatePickerOptions): void;
}

export interface DatePickerModalViewProps {
  ref?: Ref<DatePickerHandle>;
  /** Takes a date in the date modes, a time of day in the time modes. */
  onConfirmPress(result: PickerResult): void;
}

/** The date and time picker at the lower edge of the screen; a page keeps one and opens it by its handle. */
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
      <SheetCard title={title} onClose={hide}>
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
