import type { ParamCategory, ParamField } from '../model/records';
import { BatteryStatus, type DeviceStatusRow } from '../model/statuses';

/** Readers of what a device measures, by field code. */

type Categories = ParamCategory[] | null | undefined;

export const allFields = (categories: Categories): ParamField[] =>
  (categories ?? []).flatMap(({ fieldList }) => fieldList);

/** The first field of that code. */
export const findFieldValue = (categories: Categories, code: string): ParamField | undefined =>
  allFields(categories).find(({ storageName }) => storageName === code);

/** Each code's last field. */
export const fieldsByCode = (categories: Categories): Map<string, ParamField> =>
  new Map(allFields(categories).map((field) => [field.storageName, field]));

/** What switches and other yes-or-no fields hold for yes. */
export const YES = '1000';

/** What the battery does, by its code. */
export const batteryStates = new Map<string | null | undefined, DeviceStatusRow>([
  ['1000', BatteryStatus.Static],
  ['1001', BatteryStatus.Charge],
  ['1002', BatteryStatus.Discharge],
]);
