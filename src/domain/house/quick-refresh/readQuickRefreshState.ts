import { QuickRefreshState } from '@/config/enums';
import { toRecord } from '@/core/values/json';

/** Reads the state of a house or device. States that the app does not know become null. */
export const readQuickRefreshState = (answer: unknown): { status: QuickRefreshState | null } => ({
  status: Object.values(QuickRefreshState).find((each) => each === toRecord(answer)['status']) ?? null,
});
