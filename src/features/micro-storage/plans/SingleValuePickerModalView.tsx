/*
 * Shows a modal wheel that the parent opens through its ref instead of through props. Opening
 * stores the choices and the start value, turning the wheel changes only this local state, and the
 * value leaves through onConfirmPress when the button is pressed. Cancelling or closing just hides
 * the sheet.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { i18nt } from '@/core/i18n';
import { SubmitButton } from '@/ui/controls/buttons';
import { Wheel } from '@/ui/dates/Wheel';
import { CoverModalView } from '@/ui/overlays/CoverModalView';
import { SheetCard } from '@/ui/overlays/SheetCard';

export interface SingleValuePickerHandle {
  showPicker(values: string[], selectedValue?: string, title?: string): void;
}

/** Picker with a single wheel at the bottom of the screen. */
export function SingleValuePickerModalView({
  ref,
  onConfirmPress,
}: {
  ref: Ref<SingleValuePickerHandle>;
  onConfirmPress(value: string): void;
}) {
  const [isVisible, setVisible] = useState(false);
  const [{ values, selected, title }, setPicker] = useState({ values: [''], selected: '', title: '' });
  useImperativeHandle(ref, () => ({
    showPicker(choices, selectedValue = '', heading = '') {
      // The wheel needs a start that is one of its options: with the choices 0 and 100, a selected
      // 50 starts at 0. An empty list gives an empty selection.
      const start = choices.includes(selectedValue) ? selectedValue : (choices[0] ?? '');
      setPicker({ values: choices, selected: start, title: heading });
      setVisible(true);
    },
  }));
  const hide = () => setVisible(false);
  return (
    <CoverModalView visible={isVisible} onCancel={hide}>
      <SheetCard title={title} onClose={hide}>
        <Wheel
          label={title}
          options={values.map((value) => ({ value, text: value }))}
          selected={selected}
          onChange={(value) => setPicker({ values, selected: value, title })}
        />
        <SubmitButton
          title={i18nt('confirm')}
          onPress={() => {
            // Hiding comes first, so that a callback which opens the picker again is not undone by
            // it.
            hide();
            // An empty selection closes the sheet without reporting a value.
            if (selected) onConfirmPress(selected);
          }}
        />
      </SheetCard>
    </CoverModalView>
  );
}
