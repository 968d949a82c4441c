import { useCallback, useEffect, useRef, useState } from 'react';
import type { HouseId } from '../../../domain/house/model/records';
import {
  getSystemLayoutElectricDevice,
  getSystemLayoutPhysicalDevice,
} from '../../../domain/panel-layout/api';
import {
  assembleElectrialConnectionData,
  assemblePhysicalLayoutData,
} from '../../../domain/panel-layout/assembly';
import {
  PhysicalMode,
  type SystemLayoutLine,
  type SystemLayoutPanel,
} from '../../../domain/panel-layout/model';
import { silent } from '../../../net/client';
import { useRetry } from '../../../net/useRetry';
import { showLoading } from '../../../store/effects';
import { PageState } from '../../../ui/states/PageScaffoldView';
import type { StoredPlan } from './usePlanSaving';

interface Drawn {
  panelList: SystemLayoutPanel[];
  lineList: SystemLayoutLine[];
}
interface PlanToEdit extends Drawn {
  /** Stored version that the plan was loaded from. Null for a generated plan. */
  edited: StoredPlan | null;
}

async function load(plantId: HouseId): Promise<PlanToEdit | null> {
  const asked = { plantId, ...silent };
  const [plan, wiring] = await Promise.all([
    getSystemLayoutPhysicalDevice(asked),
    getSystemLayoutElectricDevice(asked),
  ]);
  // Half a plan must never be edited: saving it would delete the other half.
  if (!plan.isSuccess || !wiring.isSuccess) return null;
  const { panelList } = assemblePhysicalLayoutData(plan.data, PhysicalMode.EDIT);
  return { panelList, lineList: assembleElectrialConnectionData(wiring.data), edited: plan.data };
}

/** Returns the stored plan, or a generated one that is not stored yet. */
export function usePlanToEdit(plantId: HouseId, drawnElsewhere: Drawn | null) {
  const [plan, setPlan] = useState<PlanToEdit | null>(drawnElsewhere && { ...drawnElsewhere, edited: null });
  const [pageState, setPageState] = useState<PageState>(plan ? PageState.Idle : PageState.Loading);
  const [failedAt, setFailedAt] = useState<number | null>(null);
  const isDrawn = useRef(plan !== null);

  const read = useCallback(async () => {
    const answer = await load(plantId).catch(() => null);
    setPlan(answer);
    setPageState(answer ? PageState.Idle : PageState.Error);
    setFailedAt(answer ? null : Date.now());
  }, [plantId]);
  useRetry(failedAt, read);
  useEffect(() => {
    if (!isDrawn.current) void read();
  }, [read]);

  return {
    plan,
    pageState,
    retry() {
      setPageState(PageState.Loading);
      void read();
    },
    /** Loads the plan with the ids it was given. The loading indicator prevents edits meanwhile. */
    async readSaved() {
      isDrawn.current = false;
      const hideLoading = showLoading();
      await read();
      hideLoading();
    },
  };
}
