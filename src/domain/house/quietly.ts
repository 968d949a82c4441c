import { silent } from '../../net/client';
import type { ReadHooks } from '../../store/effects';

/** Nobody need hear of a failure, unless the page takes it over. */
export const quietly = <Hooks extends ReadHooks>(asked: Hooks): Hooks => ({
  ...asked,
  errorHandler: asked.errorHandler ?? silent.errorHandler,
});
