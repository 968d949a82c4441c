import { useCallback, useRef, useState } from 'react';
import { EffectActions } from '../../config/EffectActions';
import { useOnShow } from '../../core/useOnShow';
import { getOnlyHouseInfo, keepHouseDetail } from '../../domain/house/currentHouse';
import type { HouseRealtimeInfo } from '../../domain/house/model/live';
import type { HouseId } from '../../domain/house/model/records';
import { updateHouseLastTimeInfo } from '../../domain/house/slice';
import { silent } from '../../net/client';
import { useRetry } from '../../net/useRetry';
import { useAppDispatch, useAppSelector, useAsk } from '../../store/hooks';
import { askStoreChartAgain } from './slice';

/** Data loaded for one house. */
interface Loaded {
  houseId: HouseId | null;
  realData?: HouseRealtimeInfo;
  incomeInfoData?: { incomeTotal?: unknown };
  failedAt?: number | null;
}

/**
 * Loads the current house whenever the report comes to the front. The chart does not wait for it if the house
 * is known to have reported today.
 */
export function useHouseLoader(hasReportedToday: boolean) {
  const dispatch = useAppDispatch();
  const houseId = useAppSelector(({ house }) => house.houseId);
  const isDeleted = useAppSelector(({ house }) => house.isDeleted);
  const [loaded, setLoaded] = useState<Loaded>({ houseId });
  const ask = useAsk(houseId);
  const isNew = useRef(hasReportedToday);
  isNew.current = hasReportedToday;
  const isGone = useRef(isDeleted);
  isGone.current = isDeleted;

  const load = useCallback(
    async (byItself = false) => {
      if (houseId === null) return;
      // A deleted house may be shared again.
      if (isGone.current && !(await dispatch(getOnlyHouseInfo(houseId, silent)))?.isSuccess) return;
      const asked = { houseId, ...(byItself && silent) };
      const keep = (part: Partial<Loaded>) =>
        setLoaded((known) => ({ ...(known.houseId === houseId ? known : { houseId }), ...part }));
      const isAsked = isNew.current;
      if (isAsked) dispatch(askStoreChartAgain(byItself));

      const savings = ask(EffectActions.REQUEST_HOUSE_ENERGY_SAVING_INFO, asked);
      void savings.then((answer) => answer?.isSuccess && keep({ incomeInfoData: answer.data }));
      const [detail, live] = await Promise.all([
        ask(EffectActions.REQUEST_HOUSE_DETAIL_INFO, asked),
        ask(EffectActions.REQUEST_HOUSE_MERGED_REALTIME_DATE, asked),
      ]);
      // A newer load replaces this one.
      if (!detail || !live) return;
      keep({
        failedAt: detail.isSuccess ? null : Date.now(),
        ...(live.isSuccess && { realData: live.data }),
      });
      if (live.isSuccess && live.data.lastUpdateTime) {
        dispatch(updateHouseLastTimeInfo(live.data.lastUpdateTime));
      }
      if (detail.isSuccess) dispatch(keepHouseDetail(houseId, detail.data));
      // This answer tells all screens whether the house still exists.
      else await dispatch(getOnlyHouseInfo(houseId, byItself ? silent : undefined));
      if (!isAsked) dispatch(askStoreChartAgain(byItself));
    },
    [houseId, ask, dispatch],
  );
  useOnShow(load);

  const retry = useCallback(() => {
    setLoaded({ houseId });
    void load();
  }, [houseId, load]);
  const ours: Loaded = loaded.houseId === houseId ? loaded : { houseId };
  useRetry(ours.failedAt ?? null, load);
  return { loaded: ours, load, retry };
}
