import { useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import type { JsonRecord } from '@/core/values/json';
import { PushSession, type PushState } from './PushSession';
import { onNetworkBack } from './reachability';

interface LiveRecords {
  /** "D_<device id>" or "S_<house id>_fast". Pass an empty list while the ids are unknown. */
  topics: string[];
  /** Called for each record. A record of a topic that was just removed may still arrive. */
  onRecord(record: JsonRecord): void;
}

/**
 * Receives what houses and devices push while the screen is open. The connection belongs to this
 * screen; after every loss it reconnects and subscribes again.
 */
export function useLiveRecords({ topics, onRecord }: LiveRecords): PushState {
  const newest = useRef(onRecord);
  useEffect(() => {
    newest.current = onRecord;
  });
  const [session] = useState(
    () =>
      new PushSession({ onRecord: (record) => newest.current(record), onChange: (next) => setState(next) }),
  );
  const [state, setState] = useState(session.state);

  const list = topics.join(' ');
  useEffect(() => session.listen(list ? list.split(' ') : []), [session, list]);

  useEffect(() => {
    const appState = AppState.addEventListener('change', (now) => {
      if (now !== 'inactive') session.setInFront(now === 'active');
    });
    const stopWaiting = onNetworkBack(session.reopen);
    return () => {
      appState.remove();
      stopWaiting();
      session.listen([]);
    };
  }, [session]);

  return state;
}
