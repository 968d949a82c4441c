import { countIds, type DirectionKey, type Plan, type SystemLayoutPanel } from '../model';
import { addPanel } from './editing';
import { getCellSize, overlaps } from './geometry';
import { chooseFont, getLabelCenter } from './labels';
import { layWires } from './wires';

const nextId = countIds(0);

/** Draws nine modules, and an inverter whose string connects them row by row. */
function draw(installationDirection: DirectionKey, place: { x: number; y: number }) {
  const modules = { deviceType: 'MODULE', color: '', rowCount: 3, columnCount: 3 } as const;
  const empty: Plan = { panelList: [], lineList: [] };
  const withModules = addPanel(empty, { ...modules, installationDirection }, { x: 0, y: 0 }, nextId);
  const { panelList } = addPanel(withModules, { deviceType: 'INVERTER', color: '' }, { x: 0, y: 0 }, nextId);
  const [group, inverter] = panelList as [SystemLayoutPanel, SystemLayoutPanel];
  const placed = { ...inverter, x: group.x + place.x, y: group.y + place.y };
  const children = group.cellList.map(({ cellId }) => ({ panelId: group.panelId, cellId }));
  const leader = { panelId: placed.panelId, cellId: placed.cellList[0]!.cellId };
  return { group, wires: layWires([group, placed], [{ lineId: 1, leader, children }]) };
}

test.each([
  ['VERTICAL', 'below', { x: -2, y: 240 }],
  ['VERTICAL', 'above', { x: 60, y: -100 }],
  ['VERTICAL', 'beside', { x: 180, y: 70 }],
  ['HORIZONTAL', 'below', { x: 70, y: 170 }],
  ['HORIZONTAL', 'beside', { x: -90, y: 30 }],
] as const)('wires cross no name of %s modules with their inverter %s them', (direction, _, place) => {
  const { group, wires } = draw(direction, place);
  const pieces = wires.flatMap((wire) => wire.pieces);
  const { width, height } = getCellSize(group);
  for (const scale of [0.7, 0.96, 1.3, 2, 4]) {
    const { fontSize, hasDetail } = chooseFont({ width: width * scale, height: height * scale })!;
    const size = { width: (fontSize * 2.4) / scale, height: (fontSize * (hasDetail ? 2.2 : 1.1)) / scale };
    const names = group.cellList.map((cell) => {
      const { x, y } = getLabelCenter(group, cell);
      return { x: x - size.width / 2, y: y - size.height / 2, ...size };
    });
    const crossed = names.filter((name) => pieces.some((piece) => overlaps(piece, name)));
    expect({ scale, crossed }).toEqual({ scale, crossed: [] });
  }
});
