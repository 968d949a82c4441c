import { useCallback, useEffect, useRef, useState } from 'react';
import { Platform } from 'react-native';
import { EffectActions } from '@/config/EffectActions';
import type { TextKey } from '@/core/i18n';
import { compareDays, type ZoneName } from '@/core/values/dates';
import { toRecord } from '@/core/values/json';
import { takeEarlyLive } from '@/domain/house/live/earlyLive';
import { transformHousePushedInfo } from '@/domain/house/live/transforms';
import type { HouseId } from '@/domain/house/model/records';
import { isLeftToPage } from '@/net/client';
import { findOutage } from '@/net/errorCodes';
import { useLiveRecords } from '@/net/useLiveRecords';
import { useRegularLoad } from '@/net/useRegularLoad';
import { useAsk } from '@/store/hooks';
import type { Remember } from './useHouseMemory';

/** Milliseconds between requests for the live record, since pushed frames lack some values. */
const ASK_EVERY = 60_000;

/** Browsers report changes of the network. On phones the push connection closes with it. */
function useNetworkChange(onChange: () => void) {
  useEffect(() => {
    if (Platform.OS !== 'web') return;
    const changes = ['offline', 'online'];
    for (const change of changes) window.addEventListener(change, onChange);
    return () => {
      for (const change of changes) window.removeEventListener(change, onChange);
    };
  }, [onChange]);
}

interface Connection {
  /** Says why the service cannot be reached. */
  outage?: TextKey;
  /** The house for which the service refused the answer. Says nothing about the next house. */
  refused?: HouseId;
}

/** Keeps the live values up to date. */
export function useLiveHouse(
  houseId: HouseId | null,
  remember: Remember,
  onQuickRefresh: (isOn: boolean) => void,
  timezone?: ZoneName,
) {
  const ask = useAsk(houseId);
  // Set a new object after every answer: it re-renders the screen, so that the age of old values is updated.
  const [{ outage, refused }, setConnection] = useState<Connection>({});

  const loadLive = useCallback(async () => {
    if (houseId === null) {
      // The house that was refused may come back.
      setConnection({});
      return null;
    }
    const answer = await (takeEarlyLive(houseId) ??
      ask(EffectActions.REQUEST_HOUSE_REALTIME_DATE, { houseId, errorHandler: isLeftToPage }));
    if (answer?.isSuccess) {
      setConnection({});
      remember(houseId, { live: answer.data });
    } else if (answer) {
      const isRefused = toRecord(answer.data)['code'] === 'access_denied';
      setConnection(isRefused ? { refused: houseId } : { outage: findOutage(answer.data) });
    }
    return answer;
  }, [ask, houseId, remember]);
  const refreshLive = useRegularLoad(loadLive, ASK_EVERY);
  useNetworkChange(refreshLive);

  const lastPushed = useRef<number>(undefined);
  const { isConnected, subscribeResponse } = useLiveRecords({
    topics: houseId === null ? [] : [`S_${houseId}_fast`],
    onRecord(record) {
      const pushed = transformHousePushedInfo(record, houseId);
      if (!pushed || houseId === null) return;
      const { isFastRefresh, ...live } = pushed;
      const { lastUpdateTime } = live;
      if (lastUpdateTime) {
        remember(houseId, { live });
        const former = lastPushed.current ?? lastUpdateTime;
        lastPushed.current = lastUpdateTime;
        // Pushed records lack some sums, and those of yesterday no longer count.
        if (compareDays(former * 1000, lastUpdateTime * 1000, timezone)) void refreshLive();
      }
      if (isFastRefresh !== undefined) onQuickRefresh(isFastRefresh);
    },
  });
  // A closed connection may mean that the network is lost. The next answer tells.
  const wasConnected = useRef(isConnected);
  useEffect(() => {
    if (wasConnected.current && !isConnected) void refreshLive();
    wasConnected.current = isConnected;
  }, [isConnected, refreshLive]);

  return { outage, isRefused: refused === houseId, subscribeResponse, refreshLive };
}
