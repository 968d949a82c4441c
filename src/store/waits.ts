import { HudUtil, type LoadingViewType } from '../core/hud';
import { getFrontPage, watchFrontPage } from '../core/navigation/navigation';

/** What people are waiting for, each with the function that lets them go. */
const waits = new Set<() => void>();
const stopWaiting = () => {
  for (const leave of waits) leave();
};

/**
 * Shows the loading indicator until `work` has ended. Resolves to null as soon as nobody waits for it any more: people
 * have pressed "Stop waiting", or are on another page, as they are after each session. Begin nothing further then.
 * What has been sent goes on by itself; `left` tells it.
 */
export function wait<Data>(
  work: (left: AbortSignal) => Promise<Data>,
  type?: (typeof LoadingViewType)[keyof typeof LoadingViewType],
): Promise<Data | null> {
  const page = getFrontPage();
  const left = new AbortController();
  return new Promise((resolve, reject) => {
    const end = () => {
      stopWatching();
      if (waits.delete(leave) && !waits.size) HudUtil.stopLoading();
    };
    const leave = () => {
      end();
      left.abort();
      resolve(null);
    };
    const stopWatching = watchFrontPage(() => {
      if (getFrontPage() !== page) leave();
    });
    waits.add(leave);
    HudUtil.startLoading(stopWaiting, type);
    work(left.signal).finally(end).then(resolve, reject);
  });
}
