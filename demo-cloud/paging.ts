import { maybe, number, oneOf, text } from './check';

/** Query fields of every paged list. */
export const paging = {
  page: number,
  size: number,
  language: maybe(text),
  'order.direction': maybe(oneOf('ASC', 'DESC')),
  'order.property': maybe(text),
};

/** Services may leave out empty lists. The app must not take that for a failure. */
export function pageOf<T>(all: T[], { page, size }: { page: number; size: number }) {
  const data = all.slice((page - 1) * size, page * size);
  return { total: all.length, ...(data.length > 0 && { data }) };
}
