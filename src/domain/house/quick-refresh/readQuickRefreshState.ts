import { QuickRefreshState } from '../../../config/enums';
import { toRecord } from '../../../core/values/json';

/** Of a house or a device; null for one that this app does not know. */
export const readQuickRefreshState = (answer: unknown): { status: QuickRefreshState | null } => ({
  status: Object.values(QuickRefreshState).find((each) => each === toRecord(answer)['status']) ?? null,
});
