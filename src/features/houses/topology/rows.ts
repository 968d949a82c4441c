import { MICRO_STORAGE_PRODUCT } from '@/domain/device/model/brands';
import { checkDeviceIsMicroStorage } from '@/domain/device/model/deviceTypes';
import type { DeviceTopologyNode } from '@/domain/house/networking/transforms';

export interface TopologyRow {
  /** Path from the root, which is unique. */
  key: string;
  node: DeviceTopologyNode;
  /** 0 for devices with their own connection. */
  level: number;
  /** True if other devices report through it. */
  isBranch: boolean;
  isFolded: boolean;
}

/** Its parts are not listed: to the owner the unit is one device. */
const childrenOf = (node: DeviceTopologyNode) =>
  checkDeviceIsMicroStorage(node) && node.productId === MICRO_STORAGE_PRODUCT ? [] : node.subDeviceList;

/** Returns the visible devices, each below the one it reports through. */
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

/** Collapses a branch with everything below it, or expands only the branch itself. */
export function toggleBranch(
  { key, node, isFolded }: TopologyRow,
  folded: ReadonlySet<string>,
): ReadonlySet<string> {
  if (isFolded) return new Set([...folded].filter((each) => each !== key));
  const below = getTopologyRows(childrenOf(node), new Set(), 0, key).filter(({ isBranch }) => isBranch);
  return new Set([...folded, key, ...below.map((row) => row.key)]);
}
