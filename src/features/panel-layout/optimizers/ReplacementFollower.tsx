import { useEffect } from 'react';
import { getReplacementKey } from '@/config/StorageKeys';
import { navigateByRoot } from '@/core/navigation/navigation';
import { readStored } from '@/core/storage';
import { isSame, toId, toRecord, toText } from '@/core/values/json';
import { useAppSelector } from '@/store/hooks';

/**
 * Returns to the last step of a replacement if the app was closed there: the old optimizer's history can be moved from
 * nowhere else.
 */
export function ReplacementFollower() {
  const userId = useAppSelector(({ user }) => user.id);
  const houseId = useAppSelector(({ house }) => house.houseId);
  useEffect(() => {
    if (userId === null || houseId === null) return;
    void readStored(getReplacementKey(userId), toRecord).then((stored) => {
      const [deviceSn, newSn] = [toText(stored['oldSn']), toText(stored['newSn'])];
      if (!deviceSn || !newSn || !isSame(stored['houseId'], houseId)) return;
      navigateByRoot('OpChangePage', { device: { deviceSn, gatewayId: toId(stored['gatewayId']) }, newSn });
    });
  }, [userId, houseId]);
  return null;
}
