import { EffectActions } from '../../../config/EffectActions';
import { type JsonRecord, toRecord } from '../../../core/values/json';
import { withFailureTold } from '../../../net/client';
import type { Asker } from '../../../store/hooks';
import type { HousePermissionInfo } from '../model/permissions';
import type { HouseId } from '../model/records';

/** Every page that edits a house is opened with this. */
export interface HouseToEdit {
  houseId: HouseId;
  /** What the user may do with this house, which need not be the current one. */
  permission: HousePermissionInfo | null;
  /** The house's detail as the service has sent it. */
  originData: JsonRecord;
}

/** Turns the newest record into the one to save: changes the page's own fields and keeps the rest. */
export type HouseChange = (house: JsonRecord) => JsonRecord;

/** Changes fields in one part of the record, such as its `station`; what is undefined stays as it is. */
export const changePart =
  (part: 'station' | 'finance', change: (fields: JsonRecord) => JsonRecord): HouseChange =>
  (house) => {
    const fields = toRecord(house[part]);
    const changed = Object.entries(change(fields)).filter(([, value]) => value !== undefined);
    return { ...house, [part]: { ...fields, ...Object.fromEntries(changed) } };
  };

/**
 * The service only accepts the whole record of a house. The newest one is read right before, so that no edit
 * undoes what others have changed since the page was opened.
 */
export async function saveHouse(ask: Asker, houseId: HouseId | undefined, change: HouseChange) {
  const newest = await ask(EffectActions.REQUEST_HOUSE_DETAIL_INFO, { houseId, ...withFailureTold });
  if (!newest?.isSuccess) return false;
  const houseInfo = change(newest.data.originData);
  const saved = await ask(EffectActions.REQUEST_UPDATE_HOUSE_NAME, {
    houseId,
    houseInfo,
    ...withFailureTold,
  });
  return Boolean(saved?.isSuccess);
}
