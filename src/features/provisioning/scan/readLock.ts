/** Milliseconds after which a label that was out of view counts as new. */
const AWAY_MS = 3000;

/** Makes sure that each label starts only one action, although the camera reports it continuously. */
export function createReadLock(now = Date.now) {
  /** Handled labels, with the time when they were last in view. */
  const dealt = new Map<string, number>();
  /** Labels whose action led to nothing. If people keep aiming at one, they want to try again. */
  const open = new Set<string>();
  let isBusy = false;

  /** For manual choices. Blocks all other actions until it has finished. */
  async function run(act: () => Promise<unknown>): Promise<void> {
    if (isBusy) return;
    isBusy = true;
    const start = now();
    try {
      await act();
    } finally {
      isBusy = false;
      // A label that was in view at the start still counts as in view, because people did not aim while they
      // were reading the message.
      for (const [text, at] of dealt) if (start - at < AWAY_MS) dealt.set(text, now());
    }
  }

  return {
    run,
    /**
     * For labels from the camera. `act` resolves to true if the label is finished: successful, or rejected for
     * good.
     */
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
    /**
     * Call it while something covers the camera. The label then stays blocked until people have had a moment to
     * react.
     */
    hold(text: string) {
      if (dealt.has(text)) dealt.set(text, now());
    },
    /** Call it when people return to the scanner, where the same label may be used again. */
    forget() {
      if (!isBusy) dealt.clear();
    },
  };
}
