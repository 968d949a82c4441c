import type { DeviceTopologyNode } from '@/domain/house/networking/transforms';
import { getTopologyRows, toggleBranch } from './rows';

const device = (
  deviceSn: string,
  deviceType: string | number,
  subDeviceList: DeviceTopologyNode[] = [],
  productId: string | null = null,
): DeviceTopologyNode => ({
  deviceId: deviceSn,
  deviceSn,
  deviceType,
  deviceState: 'NORMAL',
  productId,
  subDeviceList,
});

const tree = [
  device('logger', 'COLLECTOR', [
    device('inverter', 'INVERTER', [device('battery', 'BATTERY')]),
    device('unit', 'MICRO_STORAGE_IN_ONE', [device('part', 'BATTERY')], '28_4848_48'),
  ]),
];
const draw = (folded: ReadonlySet<string>) =>
  getTopologyRows(tree, folded).map(
    ({ node, level, isBranch, isFolded }) =>
      '  '.repeat(level) + (isBranch ? (isFolded ? '+' : '-') : '') + node.deviceSn,
  );

test('a branch collapses with everything below it, and expands one level at a time', () => {
  const open = new Set<string>();
  expect(draw(open)).toEqual(['-logger', '  -inverter', '    battery', '  unit']);
  const [root] = getTopologyRows(tree, open);
  const folded = toggleBranch(root!, open);
  expect(draw(folded)).toEqual(['+logger']);
  const [foldedRoot] = getTopologyRows(tree, folded);
  expect(draw(toggleBranch(foldedRoot!, folded))).toEqual(['-logger', '  +inverter', '  unit']);
});
