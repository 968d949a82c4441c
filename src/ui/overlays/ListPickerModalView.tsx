import { type Ref, useImperativeHandle, useState } from 'react';
import { AppConfig } from '../../config/AppConfig';
import { ActionList } from './ActionList';
import { CoverModalView } from './CoverModalView';

export interface ListPickerHandle<Info = unknown> {
  /** What is given here comes back with the choice: whom or what it is for. */
  showPicker(options?: { currentInfo?: Info }): void;
}

export interface ListPickerModalViewProps<Item, Info> {
  ref?: Ref<ListPickerHandle<Info>>;
  data: readonly Item[];
  getItemContent(item: Item): string;
  /** The row to mark as the present choice. */
  selectedIndex?: number;
  /** More rows are on their way. */
  isAlwaysLoading?: boolean;
  /** Each runs after the list has closed. */
  onItemPress(item: Item, currentInfo?: Info): void;
  onCancelPress?(): void;
}

/** A list of choices at the lower edge of the screen; a page keeps one and opens it by its handle. */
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
