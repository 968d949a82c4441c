import { EffectActions } from '@/config/EffectActions';
import { isRecord, type JsonRecord, toRecord } from '@/core/values/json';
import type { Send } from '@/store/finish';
import { inTurn } from '@/store/turns';
import type { HousePermissionInfo } from '../model/permissions';
import type { HouseId } from '../model/records';
import type { toRegionRecord } from './newHouse';

/** Parameters of all pages that edit a house. */
export interface HouseToEdit {
  houseId: HouseId;
  /** The user's rights in this house, which need not be the current one. */
  permission: HousePermissionInfo | null;
  /** The detail of the house as the service sent it. */
  originData: JsonRecord;
}

/** All that can change in the record of a house. Missing and undefined fields keep their value. */
export interface HouseChange {
  station?: {
    name?: string;
    nmi?: string;
    installedCapacity?: string;
    /** Epoch seconds. */
    startOperatingTime?: number;
    location?: { address?: string; lat?: number; lng?: number };
    region?: Partial<ReturnType<typeof toRegionRecord>>;
  };
  finance?: { mergeElectricPrice?: string; currency?: string };
}

const merge = (record: JsonRecord, change: object): JsonRecord => ({
  ...record,
  ...Object.fromEntries(
    Object.entries(change)
      .filter(([, value]) => value !== undefined)
      .map(([name, value]) => [name, isRecord(value) ? merge(toRecord(record[name]), value) : value]),
  ),
});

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
    const houseInfo = merge(newest.originData, change);
    // In spite of its name it saves the whole record.
    await send(EffectActions.REQUEST_UPDATE_HOUSE_NAME, { houseId, houseInfo }, 'own_not_saved');
  });
}
