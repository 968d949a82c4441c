import { useCallback, useEffect, useRef, useState } from 'react';
import type { HouseId } from '@/domain/house/model/records';
import type { Plan } from '@/domain/panel-layout/model';
import type { PlanToEdit } from '@/domain/panel-layout/saving';
import { readStoredPlan, type StoredPlan } from '@/domain/panel-layout/storedPlan';
import { silent } from '@/net/client';
import { useRetry } from '@/net/useRetry';
import { inTurn } from '@/store/turns';
import { PageState } from '@/ui/states/PageScaffoldView';

/** Returns the stored plan, or a generated one that is not stored yet. */
export function usePlanToEdit(plantId: HouseId, generated: Plan | null) {
  /** `isSaved`: saved here, so people are already looking at it. */
  const [plan, setPlan] = useState<(PlanToEdit & { isSaved?: boolean }) | null>(generated);
  const [pageState, setPageState] = useState<PageState>(plan ? PageState.Idle : PageState.Loading);
  const [failedAt, setFailedAt] = useState<number | null>(null);
  /** For an earlier save to end. */
  const [isWaiting, setWaiting] = useState(!plan);
  const isHere = useRef(plan !== null);

  const read = useCallback(async () => {
    // People may have left a save that is still on its way. Whoever edited the plan from before would undo it.
    await inTurn(`roof ${plantId}`, async () => {});
    setWaiting(false);
    const answer = await readStoredPlan({ plantId, ...silent });
    // People may have drawn on the plan of an earlier answer since.
    if (isHere.current) return;
    isHere.current = answer !== null;
    setPlan(answer);
    setPageState(answer ? PageState.Idle : PageState.Error);
    setFailedAt(answer ? null : Date.now());
  }, [plantId]);
  useRetry(failedAt, read);
  useEffect(() => {
    if (!isHere.current) void read();
  }, [read]);

  return {
    plan,
    pageState,
    isWaiting,
    retry() {
      setPageState(PageState.Loading);
      void read();
    },
    /** Shows the plan as it was saved. */
    show: (saved: StoredPlan) => setPlan({ ...saved, isSaved: true }),
  };
}
