import { DeviceType } from '@/domain/device/model/deviceTypes';
import {
  PhysicalPanelType,
  type SystemLayoutCell,
  SystemLayoutCellStatus,
  type SystemLayoutPanel,
} from '../model';
import type { Camera, Frame } from './camera';
import { getBounds, getCellBox, getCellSize, overlaps, type Point } from './geometry';

/** Labels of places. Like on a map, zooming in shows more of them. */

export interface Label {
  text: string;
  /** Second line in a quieter colour. */
  detail?: string;
}

/** Narrow places fit three digits, so large numbers lose their decimals and "kW" becomes "k". */
function shorten(value: string, unit: string, isNarrow: boolean): string {
  const [whole = '', decimals = ''] = value.split(/[.,]/);
  const room = Math.max((isNarrow ? 2 : 3) - whole.length, 0);
  const rest = decimals.slice(0, room).replace(/0+$/, '');
  const separator = value.charAt(whole.length);
  const isBase = unit === 'W' || unit === 'kWh';
  return whole + (rest && separator + rest) + (isBase ? '' : unit.charAt(0));
}

const lastFour = (sn?: string | null) => (sn ? sn.slice(-4) : '');

/** Returns the value of the device, or in the editor the end of its serial number. */
export function getLabel(cell: SystemLayoutCell, isEditing: boolean, isNarrow = false): Label | null {
  if (cell.cellStatus === SystemLayoutCellStatus.BLANK.key) return isEditing ? { text: '+' } : null;
  if (cell.cellStatus !== SystemLayoutCellStatus.PLACED_DEVICE.key) return null;
  if (!isEditing && cell.value)
    return { text: shorten(cell.value, cell.unit ?? '', isNarrow), detail: cell.unit ?? '' };
  const isModule = cell.deviceType === DeviceType.PV_MODULE;
  if (!isModule || !cell.parentDeviceSn) return { text: lastFour(cell.deviceSn) };
  return {
    text: lastFour(cell.parentDeviceSn),
    detail: cell.portNum == null ? undefined : `PV${cell.portNum}`,
  };
}

/** Inverters have their label below the picture. Labels of horizontal modules leave room for a wire. */
export function getLabelCenter(panel: SystemLayoutPanel, cell: SystemLayoutCell): Point {
  const { x, y, width, height } = getCellBox(panel, cell);
  const isModule = panel.panelType === PhysicalPanelType.MODULE.key;
  return { x: x + width / 2, y: y + height * (!isModule ? 0.74 : width > height ? 0.43 : 0.5) };
}

/** Neighbouring places whose labels appear and disappear together. */
export interface LabelBlock {
  key: string;
  panel: SystemLayoutPanel;
  cells: SystemLayoutCell[];
  fontSize: number;
  hasDetail: boolean;
  /** True if the places are wide enough for the four digits that identify a device. */
  hasNames: boolean;
}

const BLOCK = 9;
/** Smallest size at which white is legible on the brightest blue. */
const SMALLEST_FONT = 13;
const LARGEST_FONT = 21;
/** Width that fits three digits of the smallest font. */
const NARROWEST = 31;
/** Width that fits four digits. */
const NARROWEST_NAMED = 36;

/** Returns font sizes in steps, so that most labels stay the same while zooming. */
export function chooseFont({
  width,
  height,
}: {
  width: number;
  height: number;
}): Pick<LabelBlock, 'fontSize' | 'hasDetail' | 'hasNames'> | null {
  if (width < NARROWEST) return null;
  // Limited by the height: horizontal modules are wide enough for larger letters, but must fit two lines.
  const step = Math.floor((Math.min(width, height * 0.95) - NARROWEST) / 14) * 2;
  return {
    fontSize: Math.min(Math.max(SMALLEST_FONT + step, SMALLEST_FONT), LARGEST_FONT),
    hasDetail: Math.min(width, height) >= 43,
    hasNames: width >= NARROWEST_NAMED,
  };
}

/** Returns the labels that are large enough to read, within the frame and a margin for the next move. */
export function findLabelBlocks(
  panels: readonly SystemLayoutPanel[],
  { x, y, scale }: Camera,
  { width, height }: Frame,
): LabelBlock[] {
  const sight = {
    x: (-x - width / 3) / scale,
    y: (-y - height / 3) / scale,
    width: (width * 5) / 3 / scale,
    height: (height * 5) / 3 / scale,
  };
  return panels.flatMap((panel) => {
    const cell = getCellSize(panel);
    const font = chooseFont({ width: cell.width * scale, height: cell.height * scale });
    if (!font) return [];
    const blocks = Array.from({ length: Math.ceil(panel.cellList.length / BLOCK) }, (_, index) =>
      panel.cellList.slice(index * BLOCK, (index + 1) * BLOCK),
    );
    return blocks.flatMap((cells, index) =>
      overlaps(sight, getBounds(cells.map((cell) => getCellBox(panel, cell))))
        ? [{ key: `${panel.panelId}-${index}`, panel, cells, ...font }]
        : [],
    );
  });
}

/** Uses the width of the longer line, so that labels never overlap. */
export const getLabelWidth = ({ fontSize, text, detail = '' }: Label & { fontSize: number }) =>
  Math.ceil(Math.max(text.length, detail.length) * fontSize * 0.68);

const SHOWN = ['cellStatus', 'value', 'unit', 'deviceSn', 'parentDeviceSn', 'portNum'] as const;
export const isSameBlock = (a: LabelBlock, b: LabelBlock): boolean =>
  a.fontSize === b.fontSize &&
  a.hasDetail === b.hasDetail &&
  a.hasNames === b.hasNames &&
  a.cells.length === b.cells.length &&
  a.cells.every((cell, index) => SHOWN.every((field) => cell[field] === b.cells[index]![field]));
