import { maybe, number, oneOf, text } from './check';

/** Query fields of every paged list. */
export const paging = {
  page: number,
  size: number,
  language: maybe(text),
  'order.direction': maybe(oneOf('ASC', 'DESC')),
  'order.property': maybe(text),
};

export const pageOf = <T>(all: T[], { page, size }: { page: number; size: number }) => ({
  total: all.length,
  data: all.slice((page - 1) * size, page * size),
});
