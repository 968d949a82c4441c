import { type Ref, useImperativeHandle, useState } from 'react';
import { AppConfig } from '@/config/AppConfig';
import { ActionList } from './ActionList';
import { CoverModalView } from './CoverModalView';

export interface ListPickerHandle<Info = unknown> {
  /** `currentInfo` is passed back with the choice. */
  showPicker(options?: { currentInfo?: Info }): void;
}

export interface ListPickerModalViewProps<Item, Info> {
  ref?: Ref<ListPickerHandle<Info>>;
  data: readonly Item[];
  getItemContent(item: Item): string;
  /** Row to mark as the current choice. */
  selectedIndex?: number;
  /** True while more rows are loading. */
  isAlwaysLoading?: boolean;
  /** Both are called after the list has closed. */
  onItemPress(item: Item, currentInfo?: Info): void;
  onCancelPress?(): void;
}

/** List of choices at the bottom of the screen. Open it with `showPicker`. */
export function ListPickerModalView<Item, Info = unknown>({
  ref,
  data,
  getItemContent,
  selectedIndex,
  isAlwaysLoading,
  onItemPress,
  onCancelPress,
}: ListPickerModalViewProps<Item, Info>) {
  const [isVisible, setVisible] = useState(false);
  const [currentInfo, setCurrentInfo] = useState<Info>();
  useImperativeHandle(ref, () => ({
    showPicker(options = {}) {
      setCurrentInfo(options.currentInfo);
      setVisible(true);
    },
  }));
  const cancel = () => {
    setVisible(false);
    onCancelPress?.();
  };
  const pick = (index: number) => {
    const item = data[index];
    setVisible(false);
    if (isVisible && item !== undefined) onItemPress(item, currentInfo);
  };
  return (
    <CoverModalView visible={isVisible} onCancel={cancel}>
      <ActionList
        titles={data.map((item) => getItemContent(item) || AppConfig.NO_DATA_SHOW)}
        selectedIndex={selectedIndex}
        isLoading={isAlwaysLoading}
        onPick={pick}
        onCancel={cancel}
      />
    </CoverModalView>
  );
}
