import { useCallback, useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { StorageKeys } from '@/config/StorageKeys';
import { readStored, StorageUtil } from '@/core/storage';
import { isYes } from '@/core/values/json';
import type { HouseId } from '@/domain/house/model/records';
import { useQuickRefresh } from '@/domain/house/quick-refresh/useQuickRefresh';
import { useAsk } from '@/store/hooks';

const { IS_HOUSE_QUICK_REFRESH_TIPS_SHOWN } = StorageKeys;

/** Quick mode of the whole house. Explains it the first time it is started. */
export function useHouseQuickMode(houseId: HouseId | null) {
  const ask = useAsk(houseId);
  const askState = useCallback(
    async () => (houseId === null ? null : ask(EffectActions.REQUEST_HOUSE_QUICK_REFRESH_STATE, { houseId })),
    [houseId, ask],
  );
  const quickRefresh = useQuickRefresh({ houseId, askState });
  const [isExplained, setExplained] = useState(false);

  return {
    ...quickRefresh,
    isExplained,
    explain() {
      quickRefresh.postLogPoint({ eventName: 'click_house_speed_mode_tips' });
      setExplained(true);
    },
    closeExplanation: () => setExplained(false),
    async start() {
      const isStarted = await quickRefresh.startQuickRefresh();
      if (!isStarted || (await readStored(IS_HOUSE_QUICK_REFRESH_TIPS_SHOWN, isYes))) return;
      setExplained(true);
      await StorageUtil.saveDataAsync(IS_HOUSE_QUICK_REFRESH_TIPS_SHOWN, true);
    },
  };
}
