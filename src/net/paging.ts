import { ApiConfig } from '@/config/ApiConfig';

/** Page and order of a list request. */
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
