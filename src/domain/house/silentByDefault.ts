import { silent } from '../../net/client';
import type { ReadHooks } from '../../store/effects';

/** Hides failures, unless the page handles them itself. */
export const silentByDefault = <Hooks extends ReadHooks>(asked: Hooks): Hooks => ({
  ...asked,
  errorHandler: asked.errorHandler ?? silent.errorHandler,
});
