import { readCategories } from './readRecords';
import type { ParamCategory } from './records';

/** Creates data of a device for tests, by field code. A pair also contains the unit. */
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
