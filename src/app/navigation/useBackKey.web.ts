import { useEffect } from 'react';
import { getRootStateByRoot, navigationRef } from '@/core/navigation/navigation';
import { countWaysBack, pressGuardedBackKey, watchBackKeyGuards } from '@/ui/leaving/guardBackKey.web';
import { EXIT_ROUTES } from './routerHooks';

/** Counts the steps back that are possible before the app ends. */
function countSteps(): number {
  const { routes } = getRootStateByRoot() ?? { routes: [] };
  const exit = routes.findLastIndex(({ name }) => EXIT_ROUTES.includes(name));
  const isOtherTab = Boolean(routes[exit]?.state?.index);
  return routes.length - 1 - exit + Number(isOtherTab) + countWaysBack();
}
const getHeldSteps = (): number => history.state?.steps ?? 0;

/** Milliseconds after which the browser has lost a step. A slow one would take a repeated step, too. */
const GOES_WITHIN = 5000;

/**
 * Makes the browser's back button work like Android's back key. The browser's history holds one entry for each
 * step back in the app: going back in one takes the step in the other.
 */
export function useBackKey(): void {
  useEffect(() => {
    let soon: ReturnType<typeof setTimeout> | undefined;
    let going: ReturnType<typeof setTimeout> | undefined;
    const fit = () => {
      const steps = countSteps();
      if (going) return;
      if (getHeldSteps() > steps) {
        going = setTimeout(arrive, GOES_WITHIN);
        history.go(steps - getHeldSteps());
      }
      while (getHeldSteps() < steps) history.pushState({ steps: getHeldSteps() + 1 }, '');
    };
    // Changes often come in pairs, as when a dialog closes together with its screen.
    const fitSoon = () => {
      clearTimeout(soon);
      soon = setTimeout(fit);
    };
    const arrive = () => {
      clearTimeout(going);
      going = undefined;
      fitSoon();
    };
    const onPopState = () => {
      if (going) return arrive();
      if (getHeldSteps() < countSteps() && !pressGuardedBackKey()) navigationRef.goBack();
      fitSoon();
    };
    addEventListener('popstate', onPopState);
    // A reloaded page still has its former entries.
    fitSoon();
    const stops = [navigationRef.addListener('state', fitSoon), watchBackKeyGuards(fitSoon)];
    return () => {
      removeEventListener('popstate', onPopState);
      for (const stop of stops) stop();
      clearTimeout(soon);
      clearTimeout(going);
    };
  }, []);
}
