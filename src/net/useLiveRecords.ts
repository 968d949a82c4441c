import { useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import type { JsonRecord } from '../core/values/json';
import { PushSession, type PushState } from './PushSession';
import { onNetworkBack } from './reachability';

interface LiveRecords {
  /** "D_" and a device's id, or "S_", a house's id and "_fast". None means that there is nothing to hear yet. */
  topics: string[];
  /** Takes each record as it comes. One of a topic that has just left the list may still be under way. */
  onRecord(record: JsonRecord): void;
}

/**
 * Hears what houses and devices send by themselves, for as long as the screen is open. The connection is this
 * screen's own; it comes back after every loss and subscribes the topics anew.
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
