import { convertNumber2DayTime, parseShownDayTimeValue } from '@/core/values/dayTimes';
import type { PriceSegment } from './detail';

/** Returns the values of the three lines across a price chart, from top to bottom. */
export function getPriceLines(prices: PriceSegment[]): [top: number, middle: number, bottom: number] {
  const values = prices.map(({ price }) => price);
  const highest = Math.max(...values, 0) * 1.1;
  const bottom = Math.min(...values, 0);
  const step = Math.ceil((highest - bottom) * 5) / 10 || 1;
  const round = (value: number) => Number(value.toFixed(4));
  return [round(bottom + 2 * step), round(bottom + step), round(bottom)];
}

/** Returns the steps of a price chart as an SVG path. Times without a price leave a gap. */
export function getPricePath(prices: PriceSegment[], width: number, height: number): string {
  const [top, , bottom] = getPriceLines(prices);
  const xOf = (minute: number) => Number(((minute * width) / 1440).toFixed(1));
  const yOf = (price: number) => Number((((top - price) * height) / (top - bottom)).toFixed(1));
  return prices
    .map(({ price, start, end }, index) => {
      const isJoined = prices[index - 1]?.end === start;
      return `${isJoined ? 'L' : 'M'}${xOf(start)} ${yOf(price)}H${xOf(end)}`;
    })
    .join('');
}

export const findPriceNow = (prices: PriceSegment[], minute: number): PriceSegment | undefined =>
  prices.find(({ start, end }) => start <= minute && minute < end);

export const showPriceRange = ({ start, end }: PriceSegment): string =>
  [start, end].map((minute) => parseShownDayTimeValue(convertNumber2DayTime(minute))).join(' - ');
