/** A label that has been out of sight for so long counts anew. */
const AWAY_MS = 3000;

/** One label starts one action, although the camera reports it for as long as it sees it. */
export function createReadLock(now = Date.now) {
  /** When each label that has been dealt with was last in sight. */
  const dealt = new Map<string, number>();
  /** Nothing has come of these: whoever goes on aiming wants to try again. */
  const open = new Set<string>();
  let isBusy = false;

  /** For what people pick by hand. Nothing runs beside it. */
  async function run(act: () => Promise<unknown>): Promise<void> {
    if (isBusy) return;
    isBusy = true;
    const start = now();
    try {
      await act();
    } finally {
      isBusy = false;
      // What was in sight is so still, though people did not aim while they read why it was refused.
      for (const [text, at] of dealt) if (start - at < AWAY_MS) dealt.set(text, now());
    }
  }

  return {
    run,
    /** For what the camera sees. `act` answers whether the label is settled: done, or refused for good. */
    async read(text: string, act: () => Promise<boolean>): Promise<void> {
      const isHeld = now() - (dealt.get(text) ?? -AWAY_MS) < AWAY_MS;
      if (isHeld && !open.has(text)) dealt.set(text, now());
      if (isHeld || isBusy) return;
      dealt.set(text, now());
      open.add(text);
      await run(async () => {
        if (await act()) open.delete(text);
      });
    },
    /** Something covers the camera: people have to read that first, and then need a moment. */
    hold(text: string) {
      if (dealt.has(text)) dealt.set(text, now());
    },
    /** People have come back: the same label may serve them again. */
    forget() {
      if (!isBusy) dealt.clear();
    },
  };
}
