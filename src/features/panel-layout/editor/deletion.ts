import { i18nt, type TextKey } from '@/core/i18n';
import { labelled } from '@/core/values/texts';
import { DeviceType } from '@/domain/device/model/deviceTypes';
import {
  type PanelTypeKey,
  PhysicalPanelType,
  type SystemLayoutCell,
  SystemLayoutCellStatus,
  type SystemLayoutLine,
  type SystemLayoutPanel,
} from '@/domain/panel-layout/model';

/** Current selection on the canvas. */
export interface Choice {
  panel?: SystemLayoutPanel;
  cell?: SystemLayoutCell;
  lineId?: number;
}

/** One module can be deleted alone. An inverter is a group of its own. */
export const isOneModule = ({ panel, cell }: Choice): boolean =>
  panel?.panelType === PhysicalPanelType.MODULE.key && cell !== undefined;

const TITLES: Record<PanelTypeKey, TextKey> = {
  MODULE: 'own_layout_modules',
  INVERTER: DeviceType.INVERTER.title,
  MICRO_INVERTER: DeviceType.MICRO_INVERTER.title,
  UNKNOWN: DeviceType.OTHER_TYPE.title,
};

/** Counts the places that a deletion takes, and the strings that lose all their modules or their inverter. */
export function describeDeletion(choice: Choice, lineList: readonly SystemLayoutLine[]): string[] {
  const { panel, cell } = choice;
  const places = isOneModule(choice) ? [cell!] : (panel?.cellList ?? []);
  const gone = new Set(
    places.flatMap(({ cellId, cellStatus }) =>
      cellStatus === SystemLayoutCellStatus.BLANK.key ? [] : cellId,
    ),
  );
  const isGone = ({ cellId }: { cellId: number }) => gone.has(cellId);
  const lines = panel
    ? lineList.filter(({ leader, children }) => (leader && isGone(leader)) || children.every(isGone))
    : [choice.lineId];
  return [
    ...(panel ? [labelled(i18nt(TITLES[panel.panelType]), gone.size)] : []),
    ...(lines.length > 0 ? [labelled(i18nt('own_layout_connections'), lines.length)] : []),
  ];
}
