import type { ParamCategory, ParamField } from './records';
import { BatteryStatus, type DeviceStatusRow } from './statuses';

/** Readers of what a device measures, by field code. */

type Categories = ParamCategory[] | null | undefined;

export const allFields = (categories: Categories): ParamField[] =>
  (categories ?? []).flatMap(({ fieldList }) => fieldList);

/** Returns the first field with this code. */
export const findFieldValue = (categories: Categories, code: string): ParamField | undefined =>
  allFields(categories).find(({ storageName }) => storageName === code);

/** Maps each code to its last field. */
export const fieldsByCode = (categories: Categories): Map<string, ParamField> =>
  new Map(allFields(categories).map((field) => [field.storageName, field]));

/** Code for "yes" in switches and similar fields. */
export const YES = '1000';

/** Battery states by code. */
export const batteryStates = new Map<string | null | undefined, DeviceStatusRow>([
  ['1000', BatteryStatus.Static],
  ['1001', BatteryStatus.Charge],
  ['1002', BatteryStatus.Discharge],
]);
