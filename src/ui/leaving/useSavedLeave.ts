import { useEffect, useState } from 'react';

/** Closes a page that has been saved. Its guard against unsaved input must be off by then. */
export function useSavedLeave() {
  const [leave, setLeave] = useState<() => void>();
  useEffect(() => leave?.(), [leave]);
  return { isLeaving: leave !== undefined, leaveBy: (way: () => void) => setLeave(() => way) };
}
