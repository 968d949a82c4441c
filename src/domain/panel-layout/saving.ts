import { isRecord } from '../../core/values/json';
import { type FailureHooks, failure, type Result, success } from '../../store/effects';
import type { DeviceId } from '../device/model/records';
import type { ServerPhysicalLayout } from './answers';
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
 * service does not answer, so either may be. `REPLACE`: somebody else has saved since, and continuing overwrites it.
 */
export type SaveStep = 'PLAN' | 'WIRING' | 'UNKNOWN';

/** What this phone knows about the stored plan. The next save continues from there. */
export interface SaveProgress {
  /** As last loaded. */
  known?: StoredPlan;
  /** As last sent. The service has this one or the known one, or the places of this one with the wires of that. */
  sent?: Plan;
  /** Ids that the service has assigned since the plan was loaded. */
  ids: StoredIds;
}
export interface UnfinishedSave extends SaveProgress {
  failedStep: SaveStep | 'REPLACE';
}
/** `stored` is null if everything was saved, but the result could not be loaded. */
export interface FinishedSave extends SaveProgress {
  stored: StoredPlan | null;
}

export const readUnfinishedSave = (answer: Result<unknown>): UnfinishedSave | undefined =>
  !answer.isSuccess && isRecord(answer.data) && 'failedStep' in answer.data
    ? (answer.data as unknown as UnfinishedSave)
    : undefined;

export interface LayoutToSave {
  plantId: DeviceId;
  /** Id of the plan as last loaded: 0 for a house without a plan, null for a generated plan. */
  sysLayoutId: number | null;
  sysLayoutLastModifiedDate: unknown;
  physicalList: SystemLayoutPanel[];
  electricalList: SystemLayoutLine[];
  /** Progress of the previous save, unless the plan was loaded again since. */
  progress?: SaveProgress;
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
 * may get lost although the service has done its work, so the stored plan itself tells what is left to do.
 */
export async function savePlantSystemLayoutData(
  asked: LayoutToSave & FailureHooks,
): Promise<Result<FinishedSave>> {
  const { plantId, physicalList, electricalList, errorHandler, fetchErrorHandler } = asked;
  const hooks = { errorHandler, fetchErrorHandler };
  const drawn: Plan = { panelList: physicalList, lineList: electricalList };
  const { known, sent } = asked.progress ?? {};
  const loaded = { id: asked.sysLayoutId, lastModifiedDate: asked.sysLayoutLastModifiedDate };
  const progress: SaveProgress = { ids: { groups: new Map(), cells: new Map() }, ...asked.progress };
  const failAt = (failedStep: UnfinishedSave['failedStep']) =>
    failure({ ...progress, failedStep } satisfies UnfinishedSave);

  async function look(): Promise<StoredPlan | null> {
    const stored = await readStoredPlan({ plantId, ...hooks });
    if (!stored) return null;
    const { groups, cells } = readStoredIds(stored.layout);
    progress.ids = {
      groups: new Map([...progress.ids.groups, ...groups]),
      cells: new Map([...progress.ids.cells, ...cells]),
    };
    return stored;
  }
  const withIdsOf = ({ layout }: StoredPlan, plan: Plan) => takeOverStoredIds(plan, progress.ids, layout);
  const hasPlaces = (stored: StoredPlan, plan: Plan) =>
    describePlaces(stored) === describePlaces(withIdsOf(stored, plan));
  const hasWires = (stored: StoredPlan, plan: Plan) => {
    const { lineList } = withIdsOf(stored, plan);
    return describeWires(stored) === describeWires(cutLooseWires({ ...stored, lineList }));
  };
  /** Whether all of it has come from this phone. */
  const isOwn = (stored: StoredPlan) => {
    const own = [drawn, sent, known].filter((plan) => plan !== undefined);
    return own.some((plan) => hasPlaces(stored, plan)) && own.some((plan) => hasWires(stored, plan));
  };

  let stored = await look();
  if (!stored) return failAt(sent ? 'UNKNOWN' : 'PLAN');
  if (stored.layout.id !== 0 && !isSameVersion(stored.layout, known?.layout ?? loaded) && !isOwn(stored)) {
    Object.assign(progress, { known: stored, sent: undefined });
    return failAt('REPLACE');
  }
  Object.assign(progress, { known: stored, sent: drawn });

  if (!sent || !hasPlaces(stored, drawn)) {
    const { id, lastModifiedDate } = stored.layout;
    const { panelList } = withIdsOf(stored, drawn);
    const body = getPhysicalLayoutSaveBody(plantId, id, lastModifiedDate, panelList);
    const answer = await saveSystemLayoutPhysicalDevice({ plantId, body, ...hooks });
    stored = await look();
    if (!stored) return failAt(answer.isSuccess ? 'WIRING' : 'UNKNOWN');
    const isStored = answer.isSuccess ? !hasNewPlaces(withIdsOf(stored, drawn)) : hasPlaces(stored, drawn);
    if (!isStored) return failAt('PLAN');
    progress.known = stored;
  }

  if (!sent || !hasWires(stored, drawn)) {
    const { lineList } = withIdsOf(stored, drawn);
    const body = getElectricalConnectionSaveBody(lineList, stored.layout);
    const answer = await saveSystemLayoutElectricDevice({ plantId, body, ...hooks });
    stored = await look();
    const isStored = answer.isSuccess || (stored && hasWires(stored, drawn));
    if (!isStored) return failAt(stored ? 'WIRING' : 'UNKNOWN');
  }
  return success({ ids: progress.ids, sent: drawn, stored });
}
