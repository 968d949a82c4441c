import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { EffectActions } from '../../config/EffectActions';
import { useAppDispatch, useAppSelector, useAsk } from '../../store/hooks';
import type { HouseRealtimeInfo } from '../house/model/live';
import type { HouseDetailInfo, HouseId } from '../house/model/records';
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
export function useHouseLoader() {
  const dispatch = useAppDispatch();
  const houseId = useAppSelector(({ house }) => house.houseId);
  const [loaded, setLoaded] = useState<Loaded>({ houseId });
  const ask = useAsk(houseId);
  const run = useRef(0);

  /** Tells whether it succeeded; null when another load has taken its place. */
  const load = useCallback(
    async (isPull = false): Promise<boolean | null> => {
      run.current += 1;
      const mine = run.current;
      if (houseId === null) return false;
      const asked = { houseId };
      const keep = (part: Partial<Loaded>) =>
        setLoaded((known) => ({ ...(known.houseId === houseId ? known : asked), ...part }));
      const savings = ask(EffectActions.REQUEST_HOUSE_ENERGY_SAVING_INFO, asked);
      void savings.then((answer) => answer?.isSuccess && keep({ incomeInfoData: answer.data }));

      const [detail, live] = await Promise.all([
        ask(EffectActions.REQUEST_HOUSE_DETAIL_INFO, asked),
        ask(EffectActions.REQUEST_HOUSE_MERGED_REALTIME_DATE, asked),
      ]);
      if (!detail || !live || mine !== run.current) return null;
      keep({ isFailed: !detail.isSuccess, ...(live.isSuccess && { realData: live.data }) });
      if (!detail.isSuccess) return false;
      keep({ houseInfo: detail.data });
      await dispatch(
        openReportHouse({
          houseId,
          detail: detail.data,
          lastUpdateTime: live.isSuccess ? live.data.lastUpdateTime : undefined,
          isPull: isPull && live.isSuccess,
        }),
      );
      return true;
    },
    [houseId, ask, dispatch],
  );
  useFocusEffect(
    useCallback(() => {
      void load();
    }, [load]),
  );

  const retry = useCallback(() => {
    setLoaded({ houseId });
    void load();
  }, [houseId, load]);
  const ours: Loaded = loaded.houseId === houseId ? loaded : { houseId };
  return { loaded: ours, load, retry };
}
