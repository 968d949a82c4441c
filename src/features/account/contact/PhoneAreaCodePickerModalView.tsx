import type { Ref } from 'react';
import type { PhoneArea } from '@/domain/places/model';
import { type ListPickerHandle, ListPickerModalView } from '@/ui/overlays/ListPickerModalView';

export interface PhoneAreaCodePickerModalViewProps {
  ref?: Ref<ListPickerHandle>;
  areaCodes: PhoneArea[];
  selectedAreaCode?: PhoneArea | null;
  onAreaCodePress(area: PhoneArea): void;
}

const describe = ({ areaName, areaCode, phonePrefix }: PhoneArea) => {
  const code = `${areaCode} +${phonePrefix}`;
  return areaName ? `${areaName} (${code})` : code;
};

/** List of phone prefixes. It fills as soon as they are loaded. */
export const PhoneAreaCodePickerModalView = ({
  ref,
  areaCodes,
  selectedAreaCode,
  onAreaCodePress,
}: PhoneAreaCodePickerModalViewProps) => (
  <ListPickerModalView
    ref={ref}
    data={areaCodes}
    getItemContent={describe}
    selectedIndex={areaCodes.findIndex(({ areaCode }) => areaCode && areaCode === selectedAreaCode?.areaCode)}
    onItemPress={onAreaCodePress}
  />
);
