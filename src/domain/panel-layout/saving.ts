import { i18nt } from '@/core/i18n';
import { isRecord } from '@/core/values/json';
import type { DeviceId } from '@/domain/device/model/records';
import { type Failure, type FailureHooks, failure, type Result, success } from '@/store/effects';
import { saveSystemLayoutElectricDevice, saveSystemLayoutPhysicalDevice } from './api';
import { cutLooseWires } from './canvas/editing';
import type { Plan, SystemLayoutLine, SystemLayoutPanel } from './model';
import {
  getElectricalConnectionSaveBody,
  getPhysicalLayoutSaveBody,
  readStoredIds,
  type StoredIds,
  takeOverStoredIds,
} from './saveBodies';
import { readStoredPlan, type StoredPlan } from './storedPlan';

/**
 * What a failed save has left behind. `PLAN`: nothing new is stored. `WIRING`: only the places are. `UNKNOWN`: the
 * service does not answer, so either may be.
 */
export type SaveStep = 'PLAN' | 'WIRING' | 'UNKNOWN';

/**
 * What this phone knows about the stored plan. Saves read it and keep it up to date, so each of them continues where
 * the last one has stopped, even if nobody has waited for that.
 */
interface PlanMemory {
  /** As last loaded. */
  known?: StoredPlan;
  /**
   * As sent since, because each may still arrive. The service has one of these or the known one, or the places of one
   * with the wires of another.
   */
  sent: Plan[];
  /** Nothing is left to do for the last one that was sent. */
  isStored?: boolean;
  /** Ids that the service has assigned since the plan was loaded. */
  ids: StoredIds;
}
/** A plan to edit. A generated one has no stored version. */
export type PlanToEdit = Plan & Partial<StoredPlan>;

const memories = new WeakMap<Plan['panelList'], PlanMemory>();
/** Belongs to the plan that was loaded or generated, since several pages may save it one after another. */
export function recallPlan({ layout, ...plan }: PlanToEdit): PlanMemory {
  const known = layout && { ...plan, layout };
  const ids = { groups: new Map(), cells: new Map() };
  const memory = memories.get(plan.panelList) ?? { known, sent: [], ids };
  memories.set(plan.panelList, memory);
  return memory;
}

/** Only one of the two is set. */
interface FailedSave {
  failedStep?: SaveStep;
  /** The plan that somebody else has changed since. Once it is the known one, the next save overwrites it. */
  foreign?: StoredPlan;
}
export const readFailedSave = (answer: Result<unknown>): FailedSave =>
  !answer.isSuccess && isRecord(answer.data) ? (answer.data as FailedSave) : {};

export interface LayoutToSave {
  plantId: DeviceId;
  physicalList: SystemLayoutPanel[];
  electricalList: SystemLayoutLine[];
  /** The plan that people have edited. */
  loaded: PlanToEdit;
  /** Called once everything is stored, even if nobody waits any more. */
  onStored?(): void;
}

/** Everything that people can change, in any order. Two plans with the same texts are the same. */
const describePlaces = ({ panelList }: Plan): string =>
  panelList
    .flatMap(({ panelId, x, y, azimuth, dig, cellList }) => [
      [panelId, x, y, azimuth, dig].join(),
      ...cellList.map(({ cellId, cellStatus, deviceId }) => [panelId, cellId, cellStatus, deviceId].join()),
    ])
    .sort()
    .join(' ');
const describeWires = ({ lineList }: Plan): string =>
  lineList
    .map(({ leader, children }) => [leader?.cellId, ...children.map(({ cellId }) => cellId)].join())
    .sort()
    .join(' ');

const hasNewPlaces = ({ panelList }: Plan): boolean =>
  panelList.some(({ target, cellList }) => target || cellList.some((cell) => cell.target));

/**
 * Stores the plan unless somebody else has changed it, and then the wires with the ids of its new places. An answer
 * may get lost although the service has done its work, so the stored plan itself tells what is left to do. Returns it
 * as it is in the end, or null if it could not be loaded again.
 */
export async function savePlantSystemLayoutData({
  plantId,
  physicalList,
  electricalList,
  loaded,
  onStored,
  ...hooks
}: LayoutToSave & FailureHooks): Promise<Result<StoredPlan | null>> {
  const drawn: Plan = { panelList: physicalList, lineList: electricalList };
  const memory = recallPlan(loaded);
  // Another page may go on with what people have drawn, before this has ended.
  memories.set(physicalList, memory);
  const { known, sent } = memory;
  const failAt = (failedStep: SaveStep): Failure => ({
    isSuccess: false,
    data: { failedStep } satisfies FailedSave,
    // For those who do not wait. Not lost, even without an answer: the stored plan has told what is missing.
    ...(failedStep === 'WIRING' && { isLost: false, reason: i18nt('own_layout_wiring_not_saved') }),
  });

  async function look(): Promise<StoredPlan | null> {
    const stored = await readStoredPlan({ plantId, ...hooks });
    if (!stored) return null;
    const { groups, cells } = readStoredIds(stored.layout);
    memory.ids = {
      groups: new Map([...memory.ids.groups, ...groups]),
      cells: new Map([...memory.ids.cells, ...cells]),
    };
    return stored;
  }
  const withIdsOf = ({ layout }: StoredPlan, plan: Plan) => takeOverStoredIds(plan, memory.ids, layout);
  const hasPlaces = (stored: StoredPlan, plan: Plan) =>
    describePlaces(stored) === describePlaces(withIdsOf(stored, plan));
  const hasWires = (stored: StoredPlan, plan: Plan) => {
    const { lineList } = withIdsOf(stored, plan);
    return describeWires(stored) === describeWires(cutLooseWires({ ...stored, lineList }));
  };
  const isKnown = (stored: StoredPlan) => {
    const own = [drawn, ...sent, known].filter((plan) => plan !== undefined);
    return (
      stored.layout.id === 0 ||
      (own.some((plan) => hasPlaces(stored, plan)) && own.some((plan) => hasWires(stored, plan)))
    );
  };

  let stored = await look();
  if (!stored) return failAt(sent.length ? 'UNKNOWN' : 'PLAN');
  if (!isKnown(stored)) return failure({ foreign: stored } satisfies FailedSave);
  Object.assign(memory, { known: stored, sent: [...sent, drawn], isStored: false });

  if (!sent.length || !hasPlaces(stored, drawn)) {
    const { id, lastModifiedDate } = stored.layout;
    const { panelList } = withIdsOf(stored, drawn);
    const body = getPhysicalLayoutSaveBody(plantId, id, lastModifiedDate, panelList);
    const answer = await saveSystemLayoutPhysicalDevice({ plantId, body, ...hooks });
    stored = await look();
    if (!stored) return failAt(answer.isSuccess ? 'WIRING' : 'UNKNOWN');
    const isStored = answer.isSuccess ? !hasNewPlaces(withIdsOf(stored, drawn)) : hasPlaces(stored, drawn);
    if (!isStored) return failAt('PLAN');
    memory.known = stored;
  }

  if (!sent.length || !hasWires(stored, drawn)) {
    const { lineList } = withIdsOf(stored, drawn);
    const body = getElectricalConnectionSaveBody(lineList, stored.layout);
    const answer = await saveSystemLayoutElectricDevice({ plantId, body, ...hooks });
    stored = await look();
    const isStored = answer.isSuccess || (stored && hasWires(stored, drawn));
    if (!isStored) return failAt(stored ? 'WIRING' : 'UNKNOWN');
  }
  Object.assign(memory, { known: undefined, sent: [drawn], isStored: true });
  onStored?.();
  return success(stored);
}
