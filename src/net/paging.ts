import { ApiConfig } from '../config/ApiConfig';

/** Which part of a long list is wanted, in which order. */
export interface Paging {
  page?: number;
  size?: number;
  direction?: 'ASC' | 'DESC';
  property?: string;
}

export const toPageQuery = ({
  page = 1,
  size = ApiConfig.DEFAULT_LIST_PAGE_SIZE,
  direction = 'DESC',
  property,
}: Paging) => ({ page, size, 'order.direction': direction, 'order.property': property });
