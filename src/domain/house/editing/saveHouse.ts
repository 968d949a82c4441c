import { EffectActions } from '@/config/EffectActions';
import { type JsonRecord, toRecord } from '@/core/values/json';
import type { Send } from '@/store/finish';
import { inTurn } from '@/store/turns';
import type { HousePermissionInfo } from '../model/permissions';
import type { HouseId } from '../model/records';

/** Parameters of all pages that edit a house. */
export interface HouseToEdit {
  houseId: HouseId;
  /** The user's rights in this house, which need not be the current one. */
  permission: HousePermissionInfo | null;
  /** The detail of the house as the service sent it. */
  originData: JsonRecord;
}

/** Takes the newest record of a house and returns the one to save, with only the page's own fields changed. */
export type HouseChange = (house: JsonRecord) => JsonRecord;

/** Changes fields in one part of the record, such as `station`. Undefined fields keep their value. */
export const changePart =
  (part: 'station' | 'finance', change: (fields: JsonRecord) => JsonRecord): HouseChange =>
  (house) => {
    const fields = toRecord(house[part]);
    const changed = Object.entries(change(fields)).filter(([, value]) => value !== undefined);
    return { ...house, [part]: { ...fields, ...Object.fromEntries(changed) } };
  };

/**
 * Saves a change of a house. The service accepts only the whole record, so the newest one is loaded first.
 * Otherwise an edit would undo what others have changed since the page was opened.
 */
export async function saveHouse(
  send: Send,
  houseId: HouseId | undefined,
  change: HouseChange,
): Promise<void> {
  await inTurn('house', async () => {
    const newest = await send(EffectActions.REQUEST_HOUSE_DETAIL_INFO, { houseId }, (failed) =>
      toRecord(failed)['isDeleted'] ? 'own_house_gone' : 'own_not_saved',
    );
    const houseInfo = change(newest.originData);
    // In spite of its name it saves the whole record.
    await send(EffectActions.REQUEST_UPDATE_HOUSE_NAME, { houseId, houseInfo }, 'own_not_saved');
  });
}
