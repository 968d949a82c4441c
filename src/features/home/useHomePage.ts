import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { shallowEqual } from 'react-redux';
import { EffectActions } from '@/config/EffectActions';
import { setServiceTime } from '@/core/clock';
import { nativeEvents } from '@/core/native/modules';
import { useOnShow } from '@/core/useOnShow';
import { useHouseList } from '@/domain/account/useHouseList';
import { updateHouseInfo } from '@/domain/device/list/reloadHouse';
import { updateHouseLastTimeInfo } from '@/domain/house/current/slice';
import { PlantGridType } from '@/domain/house/model/gridTypes';
import { getHouseKind, traitsOf } from '@/domain/house/model/kinds';
import type { HouseId, HouseInfo } from '@/domain/house/model/records';
import { silent } from '@/net/client';
import { useRegularLoad } from '@/net/useRegularLoad';
import { useRetry } from '@/net/useRetry';
import { useAppDispatch, useAppSelector, useAsk } from '@/store/hooks';
import type { RootState } from '@/store/state';
import { useAnswer } from '@/store/useAnswer';
import { findClockDoubt } from './live';
import { useConfigLogs } from './useConfigLogs';
import { useFirstHouse } from './useFirstHouse';
import { type HouseMemory, type Remember, useHouseMemory } from './useHouseMemory';
import { useHouseQuickMode } from './useHouseQuickMode';
import { useLiveHouse } from './useLiveHouse';
import { useSurroundings } from './useSurroundings';

/** Milliseconds between requests for name, rights and devices, which may change while the app is open. */
const HOUSE_EVERY = 600_000;
/** The same for a house without devices: somebody else may be adding the first ones. */
const EMPTY_HOUSE_EVERY = 60_000;

const EXTRAS_EVERY = 60_000;
function useExtraItems(houseId: HouseId | null, { gridType }: HouseInfo, remember: Remember) {
  const ask = useAsk(houseId);
  const hasExtras = gridType?.key === PlantGridType.GEN_GRID_USE_BTR.key;
  const loadExtras = useCallback(async () => {
    if (houseId === null) return null;
    const answer = await ask(EffectActions.REQUEST_HOUSE_OTHER_FLOW_INFO, { houseId });
    if (answer?.isSuccess) remember(houseId, { extras: answer.data });
    return answer;
  }, [houseId, ask, remember]);
  const refreshExtras = useRegularLoad(loadExtras, hasExtras ? EXTRAS_EVERY : null);
  return hasExtras ? refreshExtras : null;
}

/** Compares the phone's clock with the service's if it is in doubt. The values then have another age. */
function useServiceTime({ live }: HouseMemory, isLost: boolean, refreshLive: () => unknown) {
  useAnswer(
    live && !isLost ? findClockDoubt(live) : null,
    async (ask) => {
      const answer = await ask(EffectActions.REQUEST_DEVICE_SERVER_TIMESTAMP, {});
      if (answer?.isSuccess && answer.data) {
        setServiceTime(answer.data);
        void refreshLive();
      }
      return answer;
    },
    { isKept: true },
  );
}

const selectHouse = ({ house: { houseId, permission, isDeleted, isNoDevice } }: RootState) => ({
  houseId,
  permission,
  isDeleted,
  isNoDevice,
});
/** Without the time of the last record, which changes constantly. */
const selectInfo = ({ house }: RootState): HouseInfo => ({ ...house.info, lastUpdateTime: undefined });

/** Everything that Home shows of the current house: its record and its live values. */
export function useHomePage() {
  const dispatch = useAppDispatch();
  const isShown = useIsFocused();
  const house = useAppSelector(selectHouse, shallowEqual);
  const { houseId, permission, isDeleted, isNoDevice } = house;
  const info = useAppSelector(selectInfo, shallowEqual);
  const [memory, remember] = useHouseMemory(houseId, info);
  const { houseList, updateHouseList } = useHouseList();
  useFirstHouse(houseId, isDeleted);
  const turbo = useHouseQuickMode(houseId);
  // Nothing is left to ask of a house that is gone. If it is there again, its values load at once.
  const livingId = isDeleted ? null : houseId;
  const live = useLiveHouse(livingId, remember, turbo.applyPushedState, info.timezone);
  const { outage, isRefused, subscribeResponse, refreshLive } = live;
  const isLost = outage !== undefined;
  const { refreshWeather, currency: currencyName } = useSurroundings(houseId, info, memory, remember);
  const refreshExtras = useExtraItems(houseId, info, remember);
  useServiceTime(memory, isLost, refreshLive);
  useConfigLogs();

  const kind = useMemo(() => (info.gridType ? getHouseKind(traitsOf(info)) : undefined), [info]);
  const lastUpdateTime = memory.live?.lastUpdateTime;
  useEffect(() => {
    if (lastUpdateTime) dispatch(updateHouseLastTimeInfo(lastUpdateTime));
  }, [lastUpdateTime, dispatch]);

  const [failedAt, setFailedAt] = useState<number | null>(null);
  const loadHouse = useCallback(
    async (byItself = false) => {
      if (houseId === null) return;
      const answer = await dispatch(updateHouseInfo(houseId, byItself ? silent : undefined));
      remember(houseId, { isLoaded: true });
      if (answer) setFailedAt(answer.isSuccess ? null : Date.now());
    },
    [houseId, dispatch, remember],
  );
  useRetry(isLost || isDeleted ? null : failedAt, loadHouse);
  // The rights are unknown after switching houses or renaming one. A refused house may have been deleted.
  const isUnknown = permission === null || isRefused;
  useEffect(() => {
    if (isShown && isUnknown && !isLost && !isDeleted) void loadHouse();
  }, [isShown, isUnknown, isLost, isDeleted, loadHouse]);
  // The list of houses loads when it opens, which it only does if there is a choice.
  const hasNoChoice = houseList.length === 1;
  const renew = useCallback(
    (byItself: boolean) => {
      // Not at each look at another tab. If the house is gone, `useFirstHouse` loads the list.
      if (!byItself || isDeleted) return;
      // Also while the connection counts as lost: phones cut that of an app in the background.
      void loadHouse(true);
      if (hasNoChoice) void updateHouseList(silent);
    },
    [isDeleted, loadHouse, hasNoChoice, updateHouseList],
  );
  useOnShow(renew, isNoDevice ? EMPTY_HOUSE_EVERY : HOUSE_EVERY);

  const isPriceChanged = useRef(false);
  useEffect(() => {
    const changed = nativeEvents.addListener(EffectActions.EVENT_UPDATE_HOUSE_PRICE_DATA, () => {
      isPriceChanged.current = true;
    });
    return () => changed.remove();
  }, []);
  useEffect(() => {
    if (!isShown || !isPriceChanged.current) return;
    isPriceChanged.current = false;
    void Promise.all([loadHouse(), refreshLive()]);
  }, [isShown, loadHouse, refreshLive]);

  const [isRefreshing, setRefreshing] = useState(false);
  const refresh = async () => {
    setRefreshing(true);
    // Someone may have shared another house.
    void Promise.all([refreshWeather(), refreshExtras?.(), turbo.requestState(), updateHouseList(silent)]);
    // All of these requests always end, so the refresh does too.
    await Promise.all([loadHouse(), refreshLive()]);
    setRefreshing(false);
  };

  return {
    ...house,
    memory,
    // Those of a former type of connection are never updated again.
    extras: refreshExtras ? memory.extras : undefined,
    kind,
    timezone: info.timezone,
    outage: isRefused ? 'net_connect_failed_tips' : outage,
    isShown,
    currencyName,
    subscribeResponse,
    turbo,
    isRefreshing,
    refresh,
  };
}
