import { useEffect } from 'react';
import { getRootStateByRoot, navigationRef } from '../../core/navigation/navigation';
import { countWaysBack, pressGuardedBackKey, watchBackKeyGuards } from '../../ui/page/guardBackKey.web';
import { EXIT_ROUTES } from './routerHooks';

/** How many times one can go back before the app ends. */
function countSteps(): number {
  const { routes } = getRootStateByRoot() ?? { routes: [] };
  const exit = routes.findLastIndex(({ name }) => EXIT_ROUTES.includes(name));
  const isOtherTab = Boolean(routes[exit]?.state?.index);
  return routes.length - 1 - exit + Number(isOtherTab) + countWaysBack();
}
const getHeldSteps = (): number => history.state?.steps ?? 0;

/** The browser takes so long (ms) at most to go through its history. */
const GOES_WITHIN = 300;

/**
 * The browser's back key does what Android's does. For that the browser's history holds an entry for each
 * step back in the app: when people leave one, the app takes the step; when the app does, its entry goes.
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
    // One change often brings another: a dialog closes and its screen too.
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
    // A page that is loaded anew begins with the entries that it had.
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
