/** A label that has been out of sight for so long counts anew. */
const AWAY_MS = 3000;

/** One label starts one action: the camera reports it for as long as it sees it. */
export function createReadLock(now = Date.now) {
  let last = { text: '', at: 0 };
  let isBusy = false;
  return {
    /** Runs `act` unless another one still runs or the label has just been dealt with. */
    async read(text: string, act: () => Promise<unknown>): Promise<void> {
      const isHeld = text === last.text && (isBusy || now() - last.at < AWAY_MS);
      if (isHeld) last.at = now();
      if (isHeld || isBusy) return;
      last = { text, at: now() };
      isBusy = true;
      try {
        await act();
      } finally {
        isBusy = false;
        // A slow camera may not have seen it for a while.
        last.at = now();
      }
    },
    /** People have come back: the same label may serve them again. */
    forget() {
      if (!isBusy) last = { text: '', at: 0 };
    },
  };
}
