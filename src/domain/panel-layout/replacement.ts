import type { OptimizerItem } from '@/domain/device/model/records';
import type { Result } from '@/store/effects';

/**
 * Whether an optimizer has gone from the list of its house because another one has taken its place. Null if nobody
 * knows: a list without the new one is not whole.
 */
export function checkIsReplaced(
  list: Result<OptimizerItem[]> | null,
  { oldSn, newSn }: { oldSn: string; newSn: string },
): boolean | null {
  if (!list?.isSuccess) return null;
  const has = (wanted: string) => list.data.some(({ sn }) => sn === wanted);
  return has(oldSn) ? false : has(newSn) || null;
}
