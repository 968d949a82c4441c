import { isRecord } from '../../core/values/json';
import { type FailureHooks, failure, type Result, success } from '../../store/effects';
import type { DeviceId } from '../device/model/records';
import type { ServerPhysicalLayout } from './answers';
import {
  getSystemLayoutPhysicalDevice,
  saveSystemLayoutElectricDevice,
  saveSystemLayoutPhysicalDevice,
} from './api';
import type { SystemLayoutLine, SystemLayoutPanel } from './model';
import {
  getElectricalConnectionSaveBody,
  getPhysicalLayoutSaveBody,
  readStoredIds,
  type StoredIds,
  takeOverStoredIds,
} from './saveBodies';

/** A save takes several requests, and what the first ones stored stays stored if a later one fails. */
export type SaveStep = 'PLAN' | 'READ_BACK' | 'WIRING';

/** Progress of a save. The next save of the same plan continues from there, so nothing is stored twice. */
export interface SaveProgress {
  /** Stored groups as JSON. */
  sentPlan?: string;
  /** Plan as last loaded from the service. */
  stored?: ServerPhysicalLayout;
  /** Ids assigned since the plan was loaded. */
  ids: StoredIds;
}
export interface UnfinishedSave extends SaveProgress {
  /** `REPLACE`: the stored plan has changed since it was loaded. Continuing from here overwrites it. */
  failedStep: SaveStep | 'REPLACE';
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

type Version = { id: number | null; lastModifiedDate: unknown };
const isSameVersion = (one: Version, other: Version) =>
  one.id === other.id && JSON.stringify(one.lastModifiedDate) === JSON.stringify(other.lastModifiedDate);

/**
 * Stores the plan unless someone else has changed it, loads it again for the ids of new places, and stores the
 * wiring with them. After a failure it continues where it stopped, including later edits.
 */
export async function savePlantSystemLayoutData(
  asked: LayoutToSave & FailureHooks,
): Promise<Result<SaveProgress>> {
  const { plantId, physicalList, electricalList, errorHandler, fetchErrorHandler } = asked;
  const hooks = { errorHandler, fetchErrorHandler };
  const plan = JSON.stringify(physicalList);
  const progress: SaveProgress = { ids: { groups: new Map(), cells: new Map() }, ...asked.progress };
  const failAt = (failedStep: UnfinishedSave['failedStep']) =>
    failure({ ...progress, failedStep } satisfies UnfinishedSave);

  async function read(): Promise<ServerPhysicalLayout | null> {
    const answer = await getSystemLayoutPhysicalDevice({ plantId, ...hooks });
    if (!answer.isSuccess) return null;
    // The stored plan is the one that this phone has just sent, so it contains the phone's ids beside the new
    // ones.
    if (progress.sentPlan && !progress.stored) {
      const { groups, cells } = readStoredIds(answer.data);
      progress.ids = {
        groups: new Map([...progress.ids.groups, ...groups]),
        cells: new Map([...progress.ids.cells, ...cells]),
      };
    }
    progress.stored = answer.data;
    return answer.data;
  }

  const isOwn = Boolean(progress.sentPlan && !progress.stored);
  const known = progress.stored ?? {
    id: asked.sysLayoutId,
    lastModifiedDate: asked.sysLayoutLastModifiedDate,
  };
  let stored = await read();
  if (!stored) return failAt(progress.sentPlan ? 'READ_BACK' : 'PLAN');
  if (!isOwn && stored.id !== 0 && !isSameVersion(stored, known)) {
    progress.sentPlan = undefined;
    return failAt('REPLACE');
  }

  const drawn = { panelList: physicalList, lineList: electricalList };
  if (progress.sentPlan !== plan) {
    const { panelList } = takeOverStoredIds(drawn, progress.ids, stored);
    const body = getPhysicalLayoutSaveBody(plantId, stored.id, stored.lastModifiedDate, panelList);
    const sent = await saveSystemLayoutPhysicalDevice({ plantId, body, ...hooks });
    if (!sent.isSuccess) return failAt('PLAN');
    progress.sentPlan = plan;
    progress.stored = undefined;
    stored = await read();
    if (!stored) return failAt('READ_BACK');
  }

  const { lineList } = takeOverStoredIds(drawn, progress.ids, stored);
  const body = getElectricalConnectionSaveBody(lineList, stored);
  const sent = await saveSystemLayoutElectricDevice({ plantId, body, ...hooks });
  if (!sent.isSuccess) return failAt('WIRING');
  // Saving the wires changes the plan's date, so what was read before is outdated.
  return success({ ...progress, stored: undefined });
}
