import type { OptimizerItem } from '@/domain/device/model/records';
import type { Result } from '@/store/effects';

/** Whether an optimizer is in the list of its house. Null if nobody knows: an empty list tells nothing. */
export const checkIsListed = (list: Result<OptimizerItem[]> | null, sn: string): boolean | null =>
  list?.isSuccess && list.data.length ? list.data.some((each) => each.sn === sn) : null;
