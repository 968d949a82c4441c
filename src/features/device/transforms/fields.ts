import type { DeviceDetailInfo, ParamCategory, ParamField } from '../model/records';

/** Readers of what a device measures, by field code. */

export const allFields = (categories: ParamCategory[] | null | undefined): ParamField[] =>
  (categories ?? []).flatMap(({ fieldList }) => fieldList);

/** The first field of that code. */
export const findFieldValue = (
  categories: ParamCategory[] | null | undefined,
  code: string,
): ParamField | undefined => allFields(categories).find(({ storageName }) => storageName === code);

/** Each code's last field. */
export const fieldsByCode = (categories: ParamCategory[] | null | undefined): Map<string, ParamField> =>
  new Map(allFields(categories).map((field) => [field.storageName, field]));

/** Switches and other yes-or-no fields say yes with this code. */
export const YES = '1000';

type Reported = Pick<DeviceDetailInfo, 'collectionTime' | 'paramCategoryList' | 'realStatus'>;

/** A device reports on two ways: the newer data count, on equal times those of the real status. */
export const findNewestData = ({
  collectionTime,
  paramCategoryList,
  realStatus,
}: Partial<Reported>): ParamCategory[] =>
  ((collectionTime ?? 0) > (realStatus?.collectionTime ?? 0) ? paramCategoryList : realStatus?.data) ?? [];
