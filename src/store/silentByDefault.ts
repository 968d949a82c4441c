import { isLeftToPage } from '@/net/client';
import type { ReadHooks } from './effects';

/** For optional data: hides failures, unless the page handles them itself. */
export const silentByDefault =
  <Asked, Answer>(fetch: (asked: Asked & ReadHooks) => Answer) =>
  (asked: Asked & ReadHooks): Answer =>
    fetch({ ...asked, errorHandler: asked.errorHandler ?? isLeftToPage });
