import { useCallback, useEffect, useRef, useState } from 'react';
import {
  getSystemLayoutElectricDevice,
  getSystemLayoutPhysicalDevice,
} from '../../../domain/device/layout/api';
import {
  assembleElectrialConnectionData,
  assemblePhysicalLayoutData,
} from '../../../domain/device/layout/assembly';
import {
  PhysicalMode,
  type SystemLayoutLine,
  type SystemLayoutPanel,
} from '../../../domain/device/layout/model';
import type { HouseId } from '../../../domain/house/model/records';
import { silent } from '../../../net/client';
import { showLoading } from '../../../store/effects';
import { PageState } from '../../../ui/states/PageScaffoldView';
import type { StoredPlan } from './usePlanSaving';

interface Drawn {
  panelList: SystemLayoutPanel[];
  lineList: SystemLayoutLine[];
}
interface PlanToEdit extends Drawn {
  /** Null for a plan that was made elsewhere, whatever the service has. */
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

/** The stored plan, or one that was drawn elsewhere until it is stored. */
export function usePlanToEdit(plantId: HouseId, drawnElsewhere: Drawn | null) {
  const [plan, setPlan] = useState<PlanToEdit | null>(drawnElsewhere && { ...drawnElsewhere, edited: null });
  const [pageState, setPageState] = useState<PageState>(plan ? PageState.Idle : PageState.Loading);
  const isDrawn = useRef(plan !== null);

  const read = useCallback(async () => {
    const answer = await load(plantId).catch(() => null);
    setPlan(answer);
    setPageState(answer ? PageState.Idle : PageState.Error);
  }, [plantId]);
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
    /** What has been saved comes back under the ids that the service gave it; until then nobody changes it. */
    async readSaved() {
      isDrawn.current = false;
      const hideLoading = showLoading();
      await read();
      hideLoading();
    },
  };
}
