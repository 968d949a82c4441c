import { DeviceType } from '@/domain/device/model/deviceTypes';
import type { SystemLayoutPanel } from '../model';
import { showForFingers, toPlan } from './camera';
import { findFirstPlace, getBounds, getCellBox, getPanelBox, overlaps } from './geometry';

const frame = { width: 390, height: 600 };

/** Returns a group of ten by ten modules, without those in the list. */
const group = (
  x: number,
  y: number,
  isGap = (_column: number, _row: number) => false,
): SystemLayoutPanel => ({
  panelId: x * 10_000 + y,
  panelType: 'MODULE',
  installationDirection: 'VERTICAL',
  x,
  y,
  rowCount: 10,
  columnCount: 10,
  azimuth: 0,
  dig: 0,
  cellList: Array.from({ length: 100 }, (_, index) => ({
    cellId: index,
    cellStatus: isGap(index % 10, Math.floor(index / 10)) ? 'Blank' : 'NoDevice',
    deviceId: null,
    deviceSn: null,
    deviceName: null,
    deviceType: DeviceType.PV_MODULE,
    color: null,
    xIndex: (index % 10) + 1,
    yIndex: Math.floor(index / 10) + 1,
  })),
});

test.each([
  ['full', [group(0, 0), group(600, 0)], 60],
  ['L-shaped', [group(0, 900), group(600, 900), group(600, 0)], 30],
  ['diagonal', [group(0, 2000), group(1000, 1000), group(2000, 0)], 30],
  ['one group without its corner', [group(0, 0, (column, row) => column < 9 && row < 9)], 8],
])('the editor of a %s roof opens on its modules', (_, panels, least) => {
  const bounds = getBounds(panels.map(getPanelBox));
  const camera = showForFingers(bounds, frame, findFirstPlace(panels));
  const [from, to] = [toPlan(camera, { x: 0, y: 0 }), toPlan(camera, { x: frame.width, y: frame.height })];
  const sight = { ...from, width: to.x - from.x, height: to.y - from.y };
  const seen = panels.flatMap((panel) =>
    panel.cellList.filter((cell) => cell.cellStatus !== 'Blank' && overlaps(sight, getCellBox(panel, cell))),
  );
  expect(seen.length).toBeGreaterThanOrEqual(least);
});
