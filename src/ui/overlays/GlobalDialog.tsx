import { type ComponentType, type RefObject, Suspense, useImperativeHandle, useState } from 'react';
import type { DialogHandle } from '@/core/dialogs';

export interface GlobalDialogProps<Options> {
  options: Options;
  isVisible: boolean;
  close(): void;
}

interface Props<Options> {
  /** Ref through which the rest of the app opens the dialog. */
  handle: RefObject<DialogHandle<Options> | null>;
  /** Loaded when the dialog first opens. */
  View: ComponentType<GlobalDialogProps<Options>>;
}

/** Mounts a dialog that any part of the app can open. Each opening starts with fresh state. */
export function GlobalDialog<Options>({ handle, View }: Props<Options>) {
  const [opening, setOpening] = useState<{ number: number; options: Options } | null>(null);
  const [isVisible, setVisible] = useState(false);
  useImperativeHandle(handle, () => ({
    show(options) {
      setOpening((former) => ({ number: (former?.number ?? 0) + 1, options }));
      setVisible(true);
    },
    hidden: () => setVisible(false),
  }));
  return (
    opening && (
      <Suspense fallback={null}>
        <View
          key={opening.number}
          options={opening.options}
          isVisible={isVisible}
          close={() => setVisible(false)}
        />
      </Suspense>
    )
  );
}
