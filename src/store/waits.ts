import { HudUtil, type LoadingViewType } from '@/core/hud';
import { getFrontPage, watchFrontPage } from '@/core/navigation/navigation';
import type { Result } from './effects';

/** What people are waiting for, each with the function that lets them go. */
const waits = new Set<() => void>();
const stopWaiting = () => {
  for (const leave of waits) leave();
};

/** Pages whose input is on its way to the service without anybody waiting, or has arrived there. */
export const sentPages = new Set<string | undefined>();

interface WaitOptions<Data> {
  type?: LoadingViewType;
  /** For a check that people can do without: the answer with which the page goes on after "Stop waiting". */
  whenStopped?: Data;
  /** The work sends what people have entered: they may then leave the page without being asked about it. */
  isSave?: boolean;
}

/**
 * Shows the loading indicator until `work` has ended. Resolves to null as soon as nobody waits for it any more: people
 * have pressed "Stop waiting", or are on another page, as they are after each session. Begin nothing further then.
 * What has been sent goes on by itself; `waiting` is aborted.
 */
export function wait<Data>(
  work: (waiting: AbortSignal) => Promise<Data>,
  { type, whenStopped, isSave }: WaitOptions<Data> = {},
): Promise<Data | null> {
  const page = getFrontPage();
  const waiting = new AbortController();
  return new Promise((resolve, reject) => {
    const end = () => {
      stopWatching();
      if (waits.delete(leave) && !waits.size) HudUtil.stopLoading();
    };
    const leave = (answer = whenStopped ?? null) => {
      end();
      if (isSave) sentPages.add(page);
      waiting.abort();
      resolve(answer);
    };
    const stopWatching = watchFrontPage(() => {
      if (getFrontPage() !== page) leave(null);
    });
    waits.add(leave);
    HudUtil.startLoading(stopWaiting, type);
    const ended = work(waiting.signal).finally(end);
    ended.then(resolve, reject);
    const forget = () => sentPages.delete(page);
    ended.then((answer) => (answer as Partial<Result<unknown>> | null)?.isSuccess || forget(), forget);
  });
}

/** For what people still want once they have stopped waiting, such as an upload. Ends with its answer in any case. */
export async function waitForEnd<Data>(sent: Promise<Data>): Promise<Data> {
  await wait(() => sent);
  return sent;
}
