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

interface Drawn {
  panelList: SystemLayoutPanel[];
  lineList: SystemLayoutLine[];
}
export interface PlanToEdit extends Drawn {
  /** Of the plan that the service has: 0 when there is none. */
  id: number;
  lastModifiedDate: unknown;
  /** It was made elsewhere, and would take the place of the stored one. */
  isNew: boolean;
}

async function load(plantId: HouseId, drawn: Drawn | null): Promise<PlanToEdit | null> {
  const asked = { plantId, ...silent };
  const [plan, wiring] = await Promise.all([
    getSystemLayoutPhysicalDevice(asked),
    drawn ? null : getSystemLayoutElectricDevice(asked),
  ]);
  // Half a plan must never be edited: saving it would delete the other half.
  if (!plan.isSuccess || wiring?.isSuccess === false) return null;
  const stored = assemblePhysicalLayoutData(plan.data, PhysicalMode.EDIT);
  const lineList = assembleElectrialConnectionData(wiring?.data ?? []);
  return { ...stored, lineList, ...drawn, isNew: drawn !== null };
}

/** The stored plan, or one that was drawn elsewhere until it is stored. */
export function usePlanToEdit(plantId: HouseId, drawnElsewhere: Drawn | null) {
  const [plan, setPlan] = useState<PlanToEdit | null>(null);
  const [pageState, setPageState] = useState<PageState>(PageState.Loading);
  const drawn = useRef(drawnElsewhere);

  const read = useCallback(async () => {
    const answer = await load(plantId, drawn.current).catch(() => null);
    setPlan(answer);
    setPageState(answer ? PageState.Idle : PageState.Error);
  }, [plantId]);
  useEffect(() => void read(), [read]);

  return {
    plan,
    pageState,
    retry() {
      setPageState(PageState.Loading);
      void read();
    },
    /** What has been saved comes back under the ids that the service gave it; until then nobody changes it. */
    async readSaved() {
      drawn.current = null;
      const hideLoading = showLoading();
      await read();
      hideLoading();
    },
  };
}
