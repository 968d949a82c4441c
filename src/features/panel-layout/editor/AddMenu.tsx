import type { Ref } from 'react';
import { EventNameType } from '@/config/EventNameType';
import { addFirebaseLogEvent } from '@/core/analytics';
import { navigateByRoot } from '@/core/navigation/navigation';
import { type Operation, type OperationPopHandle, OperationPopView } from '@/ui/overlays/OperationPopView';
import { useAssets } from '@/ui/pictures/assets';

const ROWS = [
  { key: 'MODULE', title: 'system_layout_component', event: EventNameType.LAYOUT_SUBA_BTN },
  { key: 'INVERTER', title: 'system_layout_inverter', event: EventNameType.LAYOUT_INVERTER_BTN },
  { key: 'MICRO_INVERTER', title: 'system_layout_micro_inverter', event: EventNameType.LAYOUT_MICR_BTN },
] as const;
type Row = Operation & (typeof ROWS)[number];

export type AddMenuHandle = OperationPopHandle<Row>;

interface AddMenuProps {
  ref?: Ref<AddMenuHandle>;
  onAddInverter(deviceType: 'INVERTER' | 'MICRO_INVERTER'): void;
  onClose(): void;
}

export function useAddRows(): Row[] {
  const { systemLayoutComponent, systemLayoutInverter, systemLayoutMicroInverter } = useAssets();
  const pictures = {
    MODULE: systemLayoutComponent,
    INVERTER: systemLayoutInverter,
    MICRO_INVERTER: systemLayoutMicroInverter,
  };
  return ROWS.map((row) => ({ ...row, picture: pictures[row.key] }));
}

/** Menu with everything that can be added to the roof. */
export function AddMenu({ ref, onAddInverter, onClose }: AddMenuProps) {
  const add = ({ key, event }: Row) => {
    addFirebaseLogEvent(event);
    if (key === 'MODULE') navigateByRoot('SystemLayoutEditModulePage');
    else onAddInverter(key);
  };
  return <OperationPopView ref={ref} onPress={add} onClose={onClose} />;
}
