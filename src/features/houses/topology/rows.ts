import { MICRO_STORAGE_PRODUCT } from '../../../domain/device/model/brands';
import { checkDeviceIsMicroStorage } from '../../../domain/device/model/deviceTypes';
import type { DeviceTopologyNode } from '../../../domain/house/transforms/networking';

export interface TopologyRow {
  /** The path from the root, which is unique. */
  key: string;
  node: DeviceTopologyNode;
  /** 0 for devices that reach the cloud by themselves. */
  level: number;
  /** Whether other devices report through it. */
  isBranch: boolean;
  isFolded: boolean;
}

/** To its owner such a unit is one device, whatever it is made of. */
const childrenOf = (node: DeviceTopologyNode) =>
  checkDeviceIsMicroStorage(node) && node.productId === MICRO_STORAGE_PRODUCT ? [] : node.subDeviceList;

/** The visible devices, each below the one it reports through. */
export const getTopologyRows = (
  nodes: DeviceTopologyNode[],
  folded: ReadonlySet<string>,
  level = 0,
  parent = '',
): TopologyRow[] =>
  nodes.flatMap((node) => {
    const key = `${parent}/${node.deviceId ?? node.deviceSn}`;
    const children = childrenOf(node);
    const isFolded = folded.has(key);
    const row = { key, node, level, isBranch: children.length > 0, isFolded };
    return [row, ...(isFolded ? [] : getTopologyRows(children, folded, level + 1, key))];
  });

/** Folds a branch with everything below it, or unfolds just that branch. */
export function toggleBranch(
  { key, node, isFolded }: TopologyRow,
  folded: ReadonlySet<string>,
): ReadonlySet<string> {
  if (isFolded) return new Set([...folded].filter((each) => each !== key));
  const below = getTopologyRows(childrenOf(node), new Set(), 0, key).filter(({ isBranch }) => isBranch);
  return new Set([...folded, key, ...below.map((row) => row.key)]);
}
