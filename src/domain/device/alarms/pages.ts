import { ApiConfig } from '@/config/ApiConfig';
import { type Result, success } from '@/store/effects';
import type { AlarmInfo, AlarmPage } from './model';

/** The pages of an alarm list that have been loaded so far. */
export interface AlarmPages {
  alarms: AlarmInfo[];
  /** The last page loaded. */
  page: number;
  /** The number of alarms at that time. */
  total: number;
}
export const NOTHING_READ: AlarmPages = { alarms: [], page: 0, total: 0 };

const SIZE = ApiConfig.DEFAULT_LIST_PAGE_SIZE;

export const isReadToEnd = ({ page, total }: AlarmPages): boolean => page > 0 && page * SIZE >= total;

/**
 * Alarms come and go while people scroll, which shifts the pages. New alarms push known ones onto the next page,
 * where they are skipped. When alarms have gone, unread ones have moved onto pages that were loaded already:
 * these are loaded again.
 */
function addPage(read: AlarmPages, { total, data }: AlarmPage, least: number): AlarmPages {
  const gone = least - total;
  if (gone > 0) return { ...read, page: Math.max(0, read.page - Math.ceil(gone / SIZE)), total };
  const known = new Set(read.alarms.map(({ id }) => id));
  const added = total > 0 ? data.filter(({ id }) => !known.has(id)) : [];
  return { alarms: [...read.alarms, ...added], page: read.page + 1, total };
}

/** Loads pages up to a number, by default one more than before. Null if nobody is waiting any more. */
export async function readOn(
  from: AlarmPages,
  fetchPage: (page: number) => Promise<Result<AlarmPage> | null>,
  upTo = from.page + 1,
): Promise<Result<AlarmPages> | null> {
  let read = from;
  let least = from.total;
  do {
    const answer = await fetchPage(read.page + 1);
    if (!answer?.isSuccess) return answer;
    // Servers that answer in turn may count differently: only a smaller number than all before leads back. The first
    // page has none before it.
    read = addPage(read, answer.data, least);
    least = Math.min(least || answer.data.total, answer.data.total);
  } while (read.page < upTo && !isReadToEnd(read));
  return success(read);
}
