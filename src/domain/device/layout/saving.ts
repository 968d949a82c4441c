import { isRecord } from '../../../core/values/json';
import { type FailureHooks, failure, type Result, success } from '../../../store/effects';
import type { DeviceId } from '../model/records';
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

/** A save takes three requests, and the service keeps what the first of them stored. */
export type SaveStep = 'PLAN' | 'READ_BACK' | 'WIRING';

/** How far a save came. It goes with the next one of the same plan, so that nothing is stored twice. */
export interface SaveProgress {
  /** The groups that the service has stored, as text. */
  sentPlan?: string;
  /** The plan as it was read back. */
  stored?: ServerPhysicalLayout;
  /** All that the service has given since the plan was loaded. */
  ids: StoredIds;
}
export interface UnfinishedSave extends SaveProgress {
  failedStep: SaveStep;
}

export const readUnfinishedSave = (answer: Result<unknown>): UnfinishedSave | undefined =>
  !answer.isSuccess && isRecord(answer.data) && 'failedStep' in answer.data
    ? (answer.data as unknown as UnfinishedSave)
    : undefined;

export interface LayoutToSave {
  plantId: DeviceId;
  /** As they were last read: 0 or null for a house without a plan. */
  sysLayoutId: number | null;
  sysLayoutLastModifiedDate: unknown;
  physicalList: SystemLayoutPanel[];
  electricalList: SystemLayoutLine[];
  /** Of the save before, if the plan has not been loaded anew since. */
  progress?: SaveProgress;
}

/**
 * Stores the plan, reads it back for the ids of new places, then stores the wiring with them. After a failure
 * it goes on where it stopped; what has been changed since then is stored under the ids that were given.
 */
export async function savePlantSystemLayoutData(
  asked: LayoutToSave & FailureHooks,
): Promise<Result<SaveProgress>> {
  const { plantId, physicalList, electricalList, errorHandler, fetchErrorHandler } = asked;
  const hooks = { errorHandler, fetchErrorHandler };
  const plan = JSON.stringify(physicalList);
  const progress: SaveProgress = { ids: { groups: new Map(), cells: new Map() }, ...asked.progress };
  const failAt = (failedStep: SaveStep) => failure({ ...progress, failedStep } satisfies UnfinishedSave);
  const withStoredIds = () =>
    takeOverStoredIds({ panelList: physicalList, lineList: electricalList }, progress.ids);

  async function readBack(): Promise<ServerPhysicalLayout | null> {
    const answer = await getSystemLayoutPhysicalDevice({ plantId, ...hooks });
    if (!answer.isSuccess) return null;
    const { groups, cells } = readStoredIds(answer.data);
    progress.ids = {
      groups: new Map([...progress.ids.groups, ...groups]),
      cells: new Map([...progress.ids.cells, ...cells]),
    };
    progress.stored = answer.data;
    return answer.data;
  }

  let stored = progress.stored ?? null;
  if (progress.sentPlan && !stored) stored = await readBack();
  if (progress.sentPlan && !stored) return failAt('READ_BACK');

  if (!stored || progress.sentPlan !== plan) {
    const body = getPhysicalLayoutSaveBody(
      plantId,
      stored ? stored.id : asked.sysLayoutId,
      stored ? stored.lastModifiedDate : asked.sysLayoutLastModifiedDate,
      withStoredIds().panelList,
    );
    const sent = await saveSystemLayoutPhysicalDevice({ plantId, body, ...hooks });
    if (!sent.isSuccess) return failAt('PLAN');
    progress.sentPlan = plan;
    progress.stored = undefined;
    stored = await readBack();
    if (!stored) return failAt('READ_BACK');
  }

  const body = getElectricalConnectionSaveBody(withStoredIds().lineList, stored);
  const sent = await saveSystemLayoutElectricDevice({ plantId, body, ...hooks });
  if (!sent.isSuccess) return failAt('WIRING');
  // New wires change the date of the plan: whoever goes on from here has to read it again.
  return success({ ...progress, stored: undefined });
}
