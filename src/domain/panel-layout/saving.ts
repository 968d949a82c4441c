import { isRecord } from '@/core/values/json';
import type { DeviceId } from '@/domain/device/model/records';
import { type FailureHooks, failure, type Result, success } from '@/store/effects';
import { saveSystemLayoutElectricDevice, saveSystemLayoutPhysicalDevice } from './api';
import { cutLooseWires } from './canvas/editing';
import type { Plan, SystemLayoutLine, SystemLayoutPanel } from './model';
import type { ServerPhysicalLayout } from './readPlan';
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
export interface PlanMemory {
  /** As last loaded. */
  known?: StoredPlan;
  /** As last sent. The service has this one or the known one, or the places of this one with the wires of that. */
  sent?: Plan;
  /** Ids that the service has assigned since the plan was loaded. */
  ids: StoredIds;
}
export const createMemory = (): PlanMemory => ({ ids: { groups: new Map(), cells: new Map() } });

/** Only one of the two is set. */
interface FailedSave {
  failedStep?: SaveStep;
  /** The plan that somebody else has saved since. Once it is the known one, the next save overwrites it. */
  foreign?: StoredPlan;
}
export const readFailedSave = (answer: Result<unknown>): FailedSave =>
  !answer.isSuccess && isRecord(answer.data) ? (answer.data as FailedSave) : {};

export interface LayoutToSave {
  plantId: DeviceId;
  /** Id of the plan as last loaded: 0 for a house without a plan, null for a generated plan. */
  sysLayoutId: number | null;
  sysLayoutLastModifiedDate: unknown;
  physicalList: SystemLayoutPanel[];
  electricalList: SystemLayoutLine[];
  /** A new one for each loaded plan. */
  memory?: PlanMemory;
  /** Called once everything is stored, even if nobody waits any more. Gets what the worker returns. */
  onStored?(stored: StoredPlan | null): void;
}

type Version = Pick<ServerPhysicalLayout, 'lastModifiedDate'> & { id: number | null };
const isSameVersion = (one: Version, other: Version) =>
  one.id === other.id && JSON.stringify(one.lastModifiedDate) === JSON.stringify(other.lastModifiedDate);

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
  sysLayoutId,
  sysLayoutLastModifiedDate,
  physicalList,
  electricalList,
  memory = createMemory(),
  onStored,
  ...hooks
}: LayoutToSave & FailureHooks): Promise<Result<StoredPlan | null>> {
  const drawn: Plan = { panelList: physicalList, lineList: electricalList };
  const { known, sent } = memory;
  const failAt = (failedStep: SaveStep) => failure({ failedStep } satisfies FailedSave);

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
    const loaded = { id: sysLayoutId, lastModifiedDate: sysLayoutLastModifiedDate };
    if (stored.layout.id === 0 || isSameVersion(stored.layout, known?.layout ?? loaded)) return true;
    const own = [drawn, sent, known].filter((plan) => plan !== undefined);
    return own.some((plan) => hasPlaces(stored, plan)) && own.some((plan) => hasWires(stored, plan));
  };

  let stored = await look();
  if (!stored) return failAt(sent ? 'UNKNOWN' : 'PLAN');
  if (!isKnown(stored)) return failure({ foreign: stored } satisfies FailedSave);
  Object.assign(memory, { known: stored, sent: drawn });

  if (!sent || !hasPlaces(stored, drawn)) {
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

  if (!sent || !hasWires(stored, drawn)) {
    const { lineList } = withIdsOf(stored, drawn);
    const body = getElectricalConnectionSaveBody(lineList, stored.layout);
    const answer = await saveSystemLayoutElectricDevice({ plantId, body, ...hooks });
    stored = await look();
    const isStored = answer.isSuccess || (stored && hasWires(stored, drawn));
    if (!isStored) return failAt(stored ? 'WIRING' : 'UNKNOWN');
  }
  memory.known = undefined;
  onStored?.(stored);
  return success(stored);
}
