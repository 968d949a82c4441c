import { useEffect, useRef } from 'react';
import type { PhoneArea } from '@/domain/places/model';
import type { ListPickerHandle } from '@/ui/overlays/ListPickerModalView';
import { PhoneAreaCodePickerModalView } from './PhoneAreaCodePickerModalView';
import { PhoneAreaView } from './PhoneAreaView';

export interface PhoneAreaPickerProps {
  areas: PhoneArea[];
  area: PhoneArea | null;
  onChange(area: PhoneArea): void;
  onPress?(): void;
  /** Called if the list is not loaded yet. */
  onMissing(): void;
}

/** Phone prefix in front of a phone number, with the list to choose it from. */
export function PhoneAreaPicker({ areas, area, onChange, onPress, onMissing }: PhoneAreaPickerProps) {
  const picker = useRef<ListPickerHandle>(null);
  // If people tapped before the list was loaded, open it as soon as it is.
  const isWanted = useRef(false);
  const hasAreas = areas.length > 0;
  useEffect(() => {
    if (hasAreas && isWanted.current) picker.current?.showPicker();
    isWanted.current = false;
  }, [hasAreas]);
  const open = () => {
    onPress?.();
    isWanted.current = !hasAreas;
    if (hasAreas) picker.current?.showPicker();
    else onMissing();
  };
  return (
    <>
      <PhoneAreaView area={area} onPress={open} />
      <PhoneAreaCodePickerModalView
        ref={picker}
        areaCodes={areas}
        selectedAreaCode={area}
        onAreaCodePress={onChange}
      />
    </>
  );
}
