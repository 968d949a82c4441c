import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { Platform } from 'react-native';
import { EffectActions } from '@/config/EffectActions';
import { useAppSelector, useRequest } from '@/store/hooks';

export interface LogPointOptions {
  logScene: string;
  deviceSn?: string | null;
  productId?: string | null;
}

/** Logs how a feature is used, and for how long. Empty values are left out. */
export function useLogPoint({ logScene, deviceSn, productId }: LogPointOptions) {
  const request = useRequest();
  const userId = useAppSelector(({ user }) => user.id);
  const plantId = useAppSelector(({ house }) => house.houseId);
  const plantName = useAppSelector(({ house }) => house.houseName);
  const starts = useRef(new Map<string, number>());

  const subject = useRef({});
  subject.current = { userId, plantName, plantId, deviceSn, productId };

  const postLogPoint = useCallback(
    ({ eventName, pageTime }: { eventName: string /** ms */; pageTime?: number }) => {
      const time = Math.floor(Date.now() / 1000);
      const seconds = pageTime && Math.round(pageTime / 1000);
      const fields = { platform: Platform.OS, name: eventName, time, ...subject.current, pageTime: seconds };
      const logPoint = Object.fromEntries(Object.entries(fields).filter(([, value]) => value));
      request(EffectActions.REQUEST_POST_LOG_POINT, { scene: logScene, time, logPoint });
    },
    [request, logScene],
  );

  /** Starts the timer of `key`, or ends it with `start` 0 and logs the time. */
  const updatePageStartTime = useCallback(
    (key: string, start: number) => {
      const pageTime = Date.now() - (starts.current.get(key) || Number.POSITIVE_INFINITY);
      if (pageTime > 0) postLogPoint({ eventName: key, pageTime });
      starts.current.set(key, start);
    },
    [postLogPoint],
  );

  useFocusEffect(
    useCallback(
      () => () => {
        for (const key of starts.current.keys()) updatePageStartTime(key, 0);
      },
      [updatePageStartTime],
    ),
  );
  return { postLogPoint, updatePageStartTime };
}
