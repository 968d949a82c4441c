import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { shallowEqual } from 'react-redux';
import { EffectActions } from '../../config/EffectActions';
import { nativeEvents } from '../../core/native/modules';
import { usePolling } from '../../core/usePolling';
import { useHouseList } from '../../domain/account/useHouseList';
import { updateHouseInfo } from '../../domain/device/houseState';
import { PlantGridType } from '../../domain/house/model/gridTypes';
import { getHouseKind, traitsOf } from '../../domain/house/model/kinds';
import type { HouseId, HouseInfo } from '../../domain/house/model/records';
import { updateHouseLastTimeInfo } from '../../domain/house/slice';
import { silent } from '../../net/client';
import { useAppDispatch, useAppSelector, useAsk } from '../../store/hooks';
import type { RootState } from '../../store/state';
import { useConfigLogs } from './useConfigLogs';
import { useFirstHouse } from './useFirstHouse';
import { type Remember, useHouseMemory } from './useHouseMemory';
import { useLiveHouse } from './useLiveHouse';
import { useSurroundings } from './useSurroundings';
import { useTurboMode } from './useTurboMode';

/** Milliseconds between requests for name, rights and devices, which may change while the app is open. */
const ASK_EVERY = { unknown: 30_000, known: 600_000 };

const EXTRAS_EVERY = 60_000;
function useExtraItems(houseId: HouseId | null, { gridType }: HouseInfo, remember: Remember) {
  const ask = useAsk(houseId);
  const hasExtras = gridType?.key === PlantGridType.GEN_GRID_USE_BTR.key;
  const loadExtras = useCallback(async () => {
    if (houseId === null) return;
    const answer = await ask(EffectActions.REQUEST_HOUSE_OTHER_FLOW_INFO, { houseId });
    if (answer?.isSuccess) remember(houseId, { extras: answer.data });
  }, [houseId, ask, remember]);
  usePolling(loadExtras, hasExtras ? EXTRAS_EVERY : null);
  return { loadExtras: hasExtras ? loadExtras : null };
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
  const { houseId, permission, isDeleted } = house;
  const info = useAppSelector(selectInfo, shallowEqual);
  const [memory, remember] = useHouseMemory(houseId);
  const { updateHouseList } = useHouseList();
  useFirstHouse(houseId, isDeleted);
  const turbo = useTurboMode(houseId);
  const live = useLiveHouse(houseId, remember, turbo.applyPushedState);
  const { isLost, isRefused, subscribeResponse, refreshLive } = live;
  const { loadWeather, currency: currencyName } = useSurroundings(houseId, info, memory, remember);
  const { loadExtras } = useExtraItems(houseId, info, remember);
  useConfigLogs();

  const kind = useMemo(() => (info.gridType ? getHouseKind(traitsOf(info)) : undefined), [info]);
  const { timezone, currency } = info;
  useEffect(() => {
    if (houseId !== null && kind) remember(houseId, { kind, timezone, currency: currency ?? undefined });
  }, [houseId, kind, timezone, currency, remember]);

  const lastUpdateTime = memory.live?.lastUpdateTime;
  useEffect(() => {
    if (lastUpdateTime) dispatch(updateHouseLastTimeInfo(lastUpdateTime));
  }, [lastUpdateTime, dispatch]);

  const loadHouse = useCallback(async () => {
    if (houseId === null) return;
    await dispatch(updateHouseInfo(houseId));
    remember(houseId, { isLoaded: true });
  }, [houseId, dispatch, remember]);
  // The rights are unknown after switching houses or renaming one. A refused house may have been deleted.
  const isUnknown = permission === null || isRefused;
  useEffect(() => {
    if (!isShown || isLost || isDeleted) return;
    if (isUnknown) void loadHouse();
    const again = setInterval(loadHouse, isUnknown ? ASK_EVERY.unknown : ASK_EVERY.known);
    return () => clearInterval(again);
  }, [isShown, isUnknown, isLost, isDeleted, loadHouse]);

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
    void Promise.all([loadWeather(), loadExtras?.(), turbo.requestState(), updateHouseList(silent)]);
    // All of these requests always end, so the refresh does too.
    await Promise.all([loadHouse(), refreshLive()]);
    setRefreshing(false);
  };

  return {
    ...house,
    memory,
    isLost: isLost || isRefused,
    isShown,
    currencyName,
    subscribeResponse,
    turbo,
    isRefreshing,
    refresh,
  };
}
