import { toList, toRecord, toText } from '../../../core/values/json';

/** A value that can be drawn over time. */
export interface DeviceChartParam {
  storageName: string;
  name: string;
  unit: string;
}
/** The service sends them alone or by category. */
export const readChartParams = (answer: unknown): DeviceChartParam[] =>
  toList(answer).flatMap((each) => {
    const { fieldList, storageName, name, key, unit } = toRecord(each);
    if (Array.isArray(fieldList)) return readChartParams(fieldList);
    const code = toText(storageName);
    return code ? [{ storageName: code, name: toText(name ?? key) ?? '', unit: toText(unit) ?? '' }] : [];
  });
