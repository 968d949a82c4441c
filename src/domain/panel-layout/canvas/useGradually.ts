import { useEffect, useRef, useState } from 'react';

/**
 * Follows a list with only a few changes per frame, so that no frame has to draw them all. The oldest changes
 * come first, and items are removed four times as fast as new ones are added.
 */
export function useGradually<Item extends { key: string }>(
  wanted: readonly Item[],
  isSame: (a: Item, b: Item) => boolean,
  perFrame: number,
): Item[] {
  const [shown, setShown] = useState<Item[]>([]);
  const state = useRef({ shown, turn: 0, turns: new Map<string, number>() }).current;

  useEffect(() => {
    let frame = 0;
    const advance = () => {
      const old = new Map(state.shown.map((item) => [item.key, item]));
      const waiting = wanted
        .filter((item) => !old.has(item.key) || !isSame(old.get(item.key)!, item))
        .sort((a, b) => (state.turns.get(a.key) ?? 0) - (state.turns.get(b.key) ?? 0));
      const served = new Set(waiting.slice(0, perFrame));
      state.turn += 1;
      for (const { key } of served) state.turns.set(key, state.turn);
      const keys = new Set(wanted.map(({ key }) => key));
      const gone = state.shown.filter(({ key }) => !keys.has(key));
      if (waiting.length + gone.length === 0) return;
      state.shown = [
        ...wanted.flatMap((item) => (served.has(item) ? item : (old.get(item.key) ?? []))),
        ...gone.slice(4 * perFrame),
      ];
      setShown(state.shown);
      frame = requestAnimationFrame(advance);
    };
    frame = requestAnimationFrame(advance);
    return () => cancelAnimationFrame(frame);
  }, [wanted, isSame, perFrame, state]);
  return shown;
}
