import { toList, toNumber, toRecord, toText } from '@/core/values/json';
import type { LastFrame } from './model';

export const readLastFrames = (answer: unknown): LastFrame[] =>
  toList(answer).map((each) => {
    const { deviceSn, timestamp } = toRecord(each);
    return { deviceSn: toText(deviceSn), timestamp: toNumber(timestamp) };
  });
