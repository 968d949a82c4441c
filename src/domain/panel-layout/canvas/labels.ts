import { DeviceType } from '../../device/model/deviceTypes';
import {
  PhysicalPanelType,
  type SystemLayoutCell,
  SystemLayoutCellStatus,
  type SystemLayoutPanel,
} from '../model';
import type { Camera, Frame } from './camera';
import { getBounds, getCellBox, getCellSize, overlaps, type Point } from './geometry';

/** The labels of places. As on a map, zooming in shows more of them. */

export interface Label {
  text: string;
  /** A second, quieter line. */
  detail?: string;
}

/**
 * Narrow places have room for three digits, so large numbers lose their decimals and "kW" becomes "k".
 */
function shorten(value: string, unit: string, isNarrow: boolean): string {
  const [whole = '', decimals = ''] = value.split(/[.,]/);
  const room = Math.max((isNarrow ? 2 : 3) - whole.length, 0);
  const rest = decimals.slice(0, room).replace(/0+$/, '');
  const separator = value.charAt(whole.length);
  const isBase = unit === 'W' || unit === 'kWh';
  return whole + (rest && separator + rest) + (isBase ? '' : unit.charAt(0));
}

const lastFour = (sn?: string | null) => (sn ? sn.slice(-4) : '');

/** The device's value, or in the editor which device it is. */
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

/** An inverter's label stands below its picture, and a lying module's leaves room for a wire. */
export function getLabelCenter(panel: SystemLayoutPanel, cell: SystemLayoutCell): Point {
  const { x, y, width, height } = getCellBox(panel, cell);
  const isModule = panel.panelType === PhysicalPanelType.MODULE.key;
  return { x: x + width / 2, y: y + height * (!isModule ? 0.74 : width > height ? 0.43 : 0.5) };
}

/** Some neighbouring places whose labels come and go together. */
export interface LabelBlock {
  key: string;
  panel: SystemLayoutPanel;
  cells: SystemLayoutCell[];
  fontSize: number;
  hasDetail: boolean;
  /** Places are wide enough for the four digits that name a device. */
  hasNames: boolean;
}

const BLOCK = 9;
/** White on the brightest blue is legible from this size on. */
const SMALLEST_FONT = 13;
const LARGEST_FONT = 21;
/** Three digits of the smallest font fit into a place of this width. */
const NARROWEST = 31;
/** And four into one of this width. */
const NARROWEST_NAMED = 36;

/** Sizes change in steps, so that most labels stay the same while zooming. */
export function chooseFont({
  width,
  height,
}: {
  width: number;
  height: number;
}): Pick<LabelBlock, 'fontSize' | 'hasDetail' | 'hasNames'> | null {
  if (width < NARROWEST) return null;
  // A lying module is wide enough for larger letters than two of its lines have room for.
  const step = Math.floor((Math.min(width, height * 0.95) - NARROWEST) / 14) * 2;
  return {
    fontSize: Math.min(Math.max(SMALLEST_FONT + step, SMALLEST_FONT), LARGEST_FONT),
    hasDetail: Math.min(width, height) >= 43,
    hasNames: width >= NARROWEST_NAMED,
  };
}

/** The labels that are large enough to read, in the frame and a margin around it for the next move. */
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

/** As wide as its longer line, so that it never lies on its neighbours. */
export const getLabelWidth = ({ fontSize, text, detail = '' }: Label & { fontSize: number }) =>
  Math.ceil(Math.max(text.length, detail.length) * fontSize * 0.68);

const SHOWN = ['cellStatus', 'value', 'unit', 'deviceSn', 'parentDeviceSn', 'portNum'] as const;
export const isSameBlock = (a: LabelBlock, b: LabelBlock): boolean =>
  a.fontSize === b.fontSize &&
  a.hasDetail === b.hasDetail &&
  a.hasNames === b.hasNames &&
  a.cells.length === b.cells.length &&
  a.cells.every((cell, index) => SHOWN.every((field) => cell[field] === b.cells[index]![field]));
