import { ApiConfig } from '../../../config/ApiConfig';
import { type Result, success } from '../../../store/effects';
import type { AlarmInfo, AlarmPage } from './model';

/** What has been read of a list of alarms, page by page. */
export interface AlarmPages {
  alarms: AlarmInfo[];
  /** The last page that was read. */
  page: number;
  /** How many alarms there were at that time. */
  total: number;
}
export const NOTHING_READ: AlarmPages = { alarms: [], page: 0, total: 0 };

const SIZE = ApiConfig.DEFAULT_LIST_PAGE_SIZE;

export const isReadToEnd = ({ page, total }: AlarmPages): boolean => page > 0 && page * SIZE >= total;

/**
 * Alarms come and go while people read, and the pages move with them. Those that have moved onto the next
 * page are known already. When some have gone, others have moved up, onto pages that are read: these are
 * read once more.
 */
function addPage(read: AlarmPages, { total, data }: AlarmPage): AlarmPages {
  const gone = read.total - total;
  if (gone > 0) return { ...read, page: Math.max(0, read.page - Math.ceil(gone / SIZE)), total };
  const known = new Set(read.alarms.map(({ id }) => id));
  const added = total > 0 ? data.filter(({ id }) => !known.has(id)) : [];
  return { alarms: [...read.alarms, ...added], page: read.page + 1, total };
}

/** Reads on until there is more than before; null when nobody waits any more. */
export async function readOn(
  from: AlarmPages,
  fetchPage: (page: number) => Promise<Result<AlarmPage> | null>,
): Promise<Result<AlarmPages> | null> {
  let read = from;
  do {
    const answer = await fetchPage(read.page + 1);
    if (!answer?.isSuccess) return answer;
    read = addPage(read, answer.data);
  } while (read.page <= from.page && !isReadToEnd(read));
  return success(read);
}
