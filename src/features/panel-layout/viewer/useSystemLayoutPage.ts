import { useCallback, useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { useOnShow } from '@/core/useOnShow';
import type { SystemLayoutPanel } from '@/domain/panel-layout/model';
import { useCollectorNetworking } from '@/domain/panel-layout/useCollectorNetworking';
import { silent } from '@/net/client';
import { useRetry } from '@/net/useRetry';
import { useAppSelector, useAsk } from '@/store/hooks';
import { PageState } from '@/ui/states/PageScaffoldView';

/** Loads the house's plan, again each time people return, since they may have changed it. */
export function useSystemLayoutPage() {
  const houseId = useAppSelector(({ house }) => house.houseId);
  const ask = useAsk(houseId);
  const networking = useCollectorNetworking();
  const [pageState, setPageState] = useState<PageState>(PageState.Loading);
  /** Null for a house without a plan. */
  const [panelList, setPanelList] = useState<SystemLayoutPanel[] | null>(null);

  const [failedAt, setFailedAt] = useState<number | null>(null);

  const reload = useCallback(
    async (byItself = false) => {
      if (!byItself) setPageState(PageState.Loading);
      const answer =
        houseId === null
          ? null
          : await ask(EffectActions.REQUEST_PLANT_SYSTEM_LAYOUT_PHYSICAL, {
              plantId: houseId,
              ...(byItself && silent),
            });
      if (!answer) return;
      if (answer.isSuccess) {
        const found = answer.data.id > 0 ? answer.data.panelList : null;
        // The same plan must not move the view.
        setPanelList((known) => (JSON.stringify(known) === JSON.stringify(found) ? known : found));
      }
      const isShown = (state: PageState) => answer.isSuccess || state === PageState.Idle;
      setPageState((state) => (isShown(state) ? PageState.Idle : PageState.Error));
      setFailedAt(answer.isSuccess ? null : Date.now());
    },
    [ask, houseId],
  );
  useRetry(failedAt, reload);

  const { requestData } = networking;
  useOnShow(
    useCallback(
      (byItself) => {
        void requestData(byItself);
        void reload(byItself);
      },
      [requestData, reload],
    ),
  );
  // The ways to create a plan depend on the loggers of the house.
  const isWaiting = pageState === PageState.Idle && !panelList && !networking.isFirstRequestFinished;
  return { houseId, pageState: isWaiting ? PageState.Loading : pageState, panelList, networking, reload };
}
