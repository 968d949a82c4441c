/** Labels of an axis from top to bottom, and their number of decimals. */
export interface Scale {
  list: number[];
  digits: number;
}
/** Highest and lowest value of an axis. The range includes 0. */
export interface Range {
  max: number;
  min: number;
}

const INTERVALS = 5;

/** Rounds a step up, depending on its size. */
function roundUp(step: number): { whole: number; divisor: number; digits: number } {
  const digits = step <= 1 ? 2 : step <= 10 ? 1 : 0;
  const divisor = 10 ** digits;
  return { whole: Math.ceil(step * divisor), divisor, digits };
}

/**
 * Returns labels in equal steps that include 0. Tries all ways to divide the intervals above and below 0, and
 * takes the one with the smallest step, so that the values fill the chart.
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
  // Divide last, so that the labels stay exact. Adding 0 turns -0 into 0.
  const list = Array.from(
    { length: intervals + 1 },
    (_, index) => ((best.above - index) * whole) / divisor + 0,
  );
  return { list, digits };
}

/** Round steps that are easy to read. */
const ROUND = [1, 2, 2.5, 5, 10];

function getRoundStep(atLeast: number): { step: number; digits: number } {
  if (atLeast === 0) return { step: 1, digits: 0 };
  const exponent = Math.floor(Math.log10(atLeast));
  const factor = ROUND.find((each) => each * 10 ** exponent >= atLeast * 0.999_999)!;
  return { step: factor * 10 ** exponent, digits: Math.max(0, (factor === 2.5 ? 1 : 0) - exponent) };
}

/**
 * Returns labels in round steps for several axes, with the same number of steps and 0 at the same height, so
 * that one grid serves both sides. Takes the way in which the values fill the chart best.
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
