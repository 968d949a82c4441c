import { maybe, number, oneOf, text } from './check';

/** What every question for a part of a long list carries. */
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
