import { toList, toRecord, toText } from '@/core/values/json';

/** A value that can be shown in a chart. */
export interface DeviceChartParam {
  storageName: string;
  name: string;
  unit: string;
}
/** Reads a plain list or a list by category: the service sends both. */
export const readChartParams = (answer: unknown): DeviceChartParam[] =>
  toList(answer).flatMap((each) => {
    const { fieldList, storageName, name, key, unit } = toRecord(each);
    if (Array.isArray(fieldList)) return readChartParams(fieldList);
    const code = toText(storageName);
    return code ? [{ storageName: code, name: toText(name ?? key) ?? '', unit: toText(unit) ?? '' }] : [];
  });
