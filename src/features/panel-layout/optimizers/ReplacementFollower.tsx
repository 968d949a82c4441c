import { useEffect } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { getReplacementKey } from '@/config/StorageKeys';
import { navigateByRoot } from '@/core/navigation/navigation';
import { readStored, StorageUtil } from '@/core/storage';
import { isSame, toId, toRecord, toText } from '@/core/values/json';
import { mayOpen } from '@/domain/house/current/rights';
import { checkIsReplaced } from '@/domain/panel-layout/replacement';
import { silent } from '@/net/client';
import { request, useAppDispatch, useAppSelector } from '@/store/hooks';

/**
 * Returns to the last step of a replacement if the app was closed there, or if its answer got lost and people have left:
 * the old optimizer's history can be moved from nowhere else.
 */
export function ReplacementFollower() {
  const userId = useAppSelector(({ user }) => user.id);
  const houseId = useAppSelector(({ house }) => house.houseId);
  const mayReplace = useAppSelector(({ house }) => mayOpen('OpChangePage', house.permission));
  const dispatch = useAppDispatch();
  useEffect(() => {
    // Without the right each start would open a page that only says so.
    if (userId === null || houseId === null || !mayReplace) return;
    // The page belongs to the current home, and people may choose another one meanwhile.
    let isCurrent = true;
    /** Returns true if people have to decide about this one. The others wait for the next start. */
    const resume = async (key: string): Promise<boolean> => {
      const stored = await readStored(key, toRecord);
      const [deviceSn, newSn] = [toText(stored['oldSn']), toText(stored['newSn'])];
      if (!deviceSn || !newSn || !isSame(stored['houseId'], houseId)) return false;
      if (stored['isUnsure']) {
        // No answer has come, and it may never have gone through.
        const list = await request(dispatch, EffectActions.REQUEST_OPTIMIZER_LIST, { houseId, ...silent });
        if (!checkIsReplaced(list, { oldSn: deviceSn, newSn })) return false;
      }
      const device = { deviceSn, gatewayId: toId(stored['gatewayId']) };
      if (isCurrent) navigateByRoot('OpChangePage', { device, newSn });
      return true;
    };
    const resumeFirst = async () => {
      const keys = await StorageUtil.findKeys(getReplacementKey(userId)).catch(() => []);
      for (const key of keys) if (await resume(key)) return;
    };
    void resumeFirst();
    return () => {
      isCurrent = false;
    };
  }, [userId, houseId, mayReplace, dispatch]);
  return null;
}
