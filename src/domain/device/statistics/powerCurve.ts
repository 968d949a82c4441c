import { toNumber } from '@/core/values/json';
import { transformDeviceChartData } from '@/domain/charts/deviceChartTransforms';

interface Sample {
  value?: unknown;
  /** Seconds since 1970. */
  collectionTime?: unknown;
  timeStamp?: unknown;
}

const sizeOf = ({ value }: Sample) => (value === null ? 0 : (toNumber(value) ?? Number.NaN));
const timeOf = ({ collectionTime, timeStamp }: Sample) => toNumber(collectionTime ?? timeStamp) ?? 0;

/** Thins a long curve where nobody could see it: small changes, and points close to the last one kept. */
export function powerChartFrameFilter<Point extends Sample>(
  points: Point[],
  valueStep = 5,
  timeStep = 300,
  minLength = 600,
): Point[] {
  if (points.length < minLength) return points;
  let kept = points[0]!;
  return points.filter((point, place) => {
    const isChange = Math.abs(sizeOf(point) - sizeOf(kept)) > valueStep;
    const isLater = timeOf(point) - timeOf(kept) > timeStep;
    const isEnd = place === 0 || place === points.length - 1;
    if (!isChange && !isLater && !isEnd) return false;
    kept = point;
    return true;
  });
}

/** For devices that report every few seconds: thins their curves. */
export const transformPowerChartData: typeof transformDeviceChartData = (...asked) =>
  Object.fromEntries(
    Object.entries(transformDeviceChartData(...asked)).map(([key, series]) => [
      key,
      { ...series, datas: powerChartFrameFilter(series.datas) },
    ]),
  );
