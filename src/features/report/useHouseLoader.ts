import { useCallback, useRef, useState } from 'react';
import { EffectActions } from '../../config/EffectActions';
import { useOnShow } from '../../core/useOnShow';
import { getOnlyHouseInfo } from '../../domain/house/currentHouse';
import type { HouseRealtimeInfo } from '../../domain/house/model/live';
import type { HouseDetailInfo, HouseId } from '../../domain/house/model/records';
import { markStoreHouseState } from '../../domain/house/slice';
import { useAppDispatch, useAppSelector, useAsk } from '../../store/hooks';
import { openReportHouse } from './openHouse';

/** What was loaded of one house. */
interface Loaded {
  houseId: HouseId | null;
  houseInfo?: HouseDetailInfo;
  realData?: HouseRealtimeInfo;
  incomeInfoData?: { incomeTotal?: unknown };
  isFailed?: boolean;
}

/** Loads the current house whenever the report comes to the front; its chart follows by itself. */
export function useHouseLoader(onFailed: () => void) {
  const dispatch = useAppDispatch();
  const houseId = useAppSelector(({ house }) => house.houseId);
  const [loaded, setLoaded] = useState<Loaded>({ houseId });
  const ask = useAsk(houseId);
  const run = useRef(0);

  const load = useCallback(
    async (isPull = false) => {
      run.current += 1;
      const mine = run.current;
      if (houseId === null) return;
      const asked = { houseId };
      const keep = (part: Partial<Loaded>) =>
        setLoaded((known) => ({ ...(known.houseId === houseId ? known : asked), ...part }));
      const savings = ask(EffectActions.REQUEST_HOUSE_ENERGY_SAVING_INFO, asked);
      void savings.then((answer) => answer?.isSuccess && keep({ incomeInfoData: answer.data }));

      const [detail, live] = await Promise.all([
        ask(EffectActions.REQUEST_HOUSE_DETAIL_INFO, asked),
        ask(EffectActions.REQUEST_HOUSE_MERGED_REALTIME_DATE, asked),
      ]);
      // A newer load tells how it ends.
      if (!detail || !live || mine !== run.current) return;
      keep({ isFailed: !detail.isSuccess, ...(live.isSuccess && { realData: live.data }) });
      if (!detail.isSuccess) {
        onFailed();
        // All screens learn from this answer whether the house still exists.
        await dispatch(getOnlyHouseInfo(houseId));
        return;
      }
      keep({ houseInfo: detail.data });
      dispatch(markStoreHouseState({ isDeleted: false }));
      const lastUpdateTime = live.isSuccess ? live.data.lastUpdateTime : undefined;
      await dispatch(openReportHouse({ houseId, detail: detail.data, lastUpdateTime, isPull }));
    },
    [houseId, ask, dispatch, onFailed],
  );
  useOnShow(load);

  const retry = useCallback(() => {
    setLoaded({ houseId });
    void load();
  }, [houseId, load]);
  const ours: Loaded = loaded.houseId === houseId ? loaded : { houseId };
  return { loaded: ours, load, retry };
}
