import { useCallback, useRef, useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { useOnShow } from '@/core/useOnShow';
import { getOnlyHouseInfo, keepHouseDetail } from '@/domain/house/current/currentHouse';
import { updateHouseLastTimeInfo } from '@/domain/house/current/slice';
import type { HouseId } from '@/domain/house/model/records';
import { checkIsGone } from '@/domain/house/reading/api';
import { silent } from '@/net/client';
import { useRetry } from '@/net/useRetry';
import { useAppDispatch, useAppSelector, useAsk } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';
import { askStoreChartAgain } from './slice';

/**
 * Loads the current house whenever the report comes to the front. The chart does not wait for it if the house
 * is known to have reported today.
 */
export function useHouseLoader(hasReportedToday: boolean) {
  const dispatch = useAppDispatch();
  const houseId = useAppSelector(({ house }) => house.houseId);
  const isDeleted = useAppSelector(({ house }) => house.isDeleted);
  const loads = useAppSelector(({ report }) => report.loads);
  const hasChart = useRef(loads > 0);
  hasChart.current = loads > 0;
  const [failure, setFailure] = useState<{ houseId: HouseId; at: number } | null>(null);
  const ask = useAsk(houseId);
  const question = houseId === null || isDeleted ? null : String(houseId);
  const isNew = useRef(hasReportedToday);
  isNew.current = hasReportedToday;
  const isGone = useRef(isDeleted);
  isGone.current = isDeleted;

  const load = useCallback(
    async (byItself = false) => {
      if (houseId === null) return;
      // A deleted house may be shared again.
      if (isGone.current && !(await dispatch(getOnlyHouseInfo(houseId, silent)))?.isSuccess) return;
      const asked = { houseId, ...(byItself ? silent : { errorHandler: checkIsGone }) };
      const detail = await ask(EffectActions.REQUEST_HOUSE_DETAIL_INFO, asked);
      // A newer load replaces this one.
      if (!detail) return;
      setFailure(detail.isSuccess ? null : { houseId, at: Date.now() });
      if (detail.isSuccess) dispatch(keepHouseDetail(houseId, detail.data));
      // This answer tells all screens whether the house still exists.
      else await dispatch(getOnlyHouseInfo(houseId, byItself ? silent : undefined));
    },
    [houseId, ask, dispatch],
  );
  const loadAll = useCallback(
    (byItself = false) => {
      if (isNew.current) dispatch(askStoreChartAgain(byItself));
      return load(byItself);
    },
    [load, dispatch],
  );
  useOnShow(loadAll);
  const failedAt = failure?.houseId === houseId ? failure.at : null;
  useRetry(failedAt, load);

  const totals = useAnswer(question, async (askQuietly) => {
    const isChartWaiting = !isNew.current;
    const answer = await askQuietly(EffectActions.REQUEST_HOUSE_MERGED_REALTIME_DATE, { houseId });
    if (answer?.isSuccess && answer.data.lastUpdateTime)
      dispatch(updateHouseLastTimeInfo(answer.data.lastUpdateTime));
    // After a failure the chart begins with today, and does not start again with each further attempt.
    if (answer?.isSuccess ? isChartWaiting : answer && !hasChart.current) dispatch(askStoreChartAgain(true));
    return answer;
  });
  const savings = useAnswer(question, (askQuietly) =>
    askQuietly(EffectActions.REQUEST_HOUSE_ENERGY_SAVING_INFO, { houseId: houseId! }),
  );

  return {
    isFailed: failedAt !== null,
    totals,
    savings,
    async refresh() {
      totals.refresh();
      savings.refresh();
      await loadAll();
    },
    retry() {
      setFailure(null);
      void load();
    },
  };
}
