import { PeriodType } from './display';

export const getPeriodTypeByValue = (value: unknown): PeriodType | undefined =>
  Object.values(PeriodType).find((row) => row.value === value);
