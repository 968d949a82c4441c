import { silent } from '../../net/client';
import type { ReadHooks } from '../../store/effects';

/** Shows nothing of a failure, unless the page has a way of its own to tell it. */
export const quietly = <Hooks extends ReadHooks>(asked: Hooks): Hooks => ({
  ...asked,
  errorHandler: asked.errorHandler ?? silent.errorHandler,
});
