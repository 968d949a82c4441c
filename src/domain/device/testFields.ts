import type { ParamCategory } from './model/records';
import { readCategories } from './transforms/records';

/** Data of a device for tests, by field code; a pair gives the unit too. */
export const toData = (
  values: Record<string, string | number | readonly [value: string, unit: string]>,
  tag = '',
): ParamCategory[] =>
  readCategories([
    {
      name: tag,
      tag,
      fieldList: Object.entries(values).map(([storageName, given]) => {
        const [value, unit = ''] = Array.isArray(given) ? given : [given];
        return { key: storageName, storageName, value, orgValue: value, unit };
      }),
    },
  ]);
