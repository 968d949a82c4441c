/** The labels of an axis from top to bottom, and with how many decimals they are written. */
export interface Scale {
  list: number[];
  digits: number;
}
/** What an axis has to hold; 0 lies between. */
export interface Range {
  max: number;
  min: number;
}

const INTERVALS = 5;

/** How finely a step is rounded up, by its size. */
function roundUp(step: number): { whole: number; divisor: number; digits: number } {
  const digits = step <= 1 ? 2 : step <= 10 ? 1 : 0;
  const divisor = 10 ** digits;
  return { whole: Math.ceil(step * divisor), divisor, digits };
}

/**
 * Labels in equal steps, 0 always among them. Of all ways to part the intervals between the values above and
 * below zero the one with the smallest step wins, so that the chart is filled.
 */
export function getYIntervalList(max: number, min: number, intervals = INTERVALS): Scale {
  const hasBoth = max > 0 && min < 0;
  const [most, least] = hasBoth ? [intervals - 1, 1] : [intervals, 0];
  let best = { above: intervals, step: Number.POSITIVE_INFINITY };
  for (let above = most; above >= least; above--) {
    const upper = above ? Math.abs(max / above) : 0;
    const lower = above < intervals ? Math.abs(min / (intervals - above)) : 0;
    const step = Math.max(upper, lower);
    if (step > 0 && step < best.step) best = { above, step };
  }
  const { whole, divisor, digits } = roundUp(Number.isFinite(best.step) ? best.step : 1);
  // Whole numbers are divided last, so that no label drifts; adding 0 turns -0 into 0.
  const list = Array.from(
    { length: intervals + 1 },
    (_, index) => ((best.above - index) * whole) / divisor + 0,
  );
  return { list, digits };
}

/** Steps in which people count. */
const ROUND = [1, 2, 2.5, 5, 10];

function getRoundStep(atLeast: number): { step: number; digits: number } {
  if (atLeast === 0) return { step: 1, digits: 0 };
  const exponent = Math.floor(Math.log10(atLeast));
  const factor = ROUND.find((each) => each * 10 ** exponent >= atLeast * 0.999_999)!;
  return { step: factor * 10 ** exponent, digits: Math.max(0, (factor === 2.5 ? 1 : 0) - exponent) };
}

/**
 * Labels in round steps, as many for each range and with 0 at the same height, so that one grid serves both
 * sides of a chart. The way that fills the chart best wins.
 */
export function getRoundScales(ranges: readonly Range[]): Scale[] {
  let best = { fill: -1, scales: [] as Scale[] };
  for (const intervals of [4, 5, 6]) {
    for (let above = intervals; above >= 0; above--) {
      const below = intervals - above;
      if (ranges.some(({ max, min }) => (max > 0 && !above) || (min < 0 && !below))) continue;
      const steps = ranges.map(({ max, min }) =>
        getRoundStep(Math.max(above && max / above, below && -min / below)),
      );
      const fill = ranges.reduce((sum, { max, min }, index) => sum + (max - min) / steps[index]!.step, 0);
      if (fill / intervals <= best.fill) continue;
      const scales = steps.map(({ step, digits }) => ({
        digits,
        list: Array.from({ length: intervals + 1 }, (_, index) =>
          Number(((above - index) * step).toFixed(digits)),
        ),
      }));
      best = { fill: fill / intervals, scales };
    }
  }
  return best.scales;
}
