import { toRecord, toText } from '../../../core/values/json';
import { normalizeNumberSeparator } from '../../../core/values/numbers';
import { showDecimalPoint } from '../../../core/values/units';
import type { HouseToEdit } from '../../../domain/house/editing/saveHouse';
import {
  parseEquippedWithBatteryAnswer,
  parsePowerByGridAnswer,
  parseSolarUsageAnswer,
} from '../../../domain/house/model/answers';
import { checkShouldShowNMI } from '../../../domain/house/model/nmi';
import { hasPanels, keepFitting } from '../../../domain/house/model/ways';
import { useDraft } from './draft';

/** Set for an existing house; a new one has only its draft. */
export type HouseOfAnswers = Partial<HouseToEdit>;

/** What people have answered; for everything else, what is stored. */
export function useAnswers({ houseId, originData }: HouseOfAnswers) {
  const [draft, change] = useDraft();
  const station = toRecord(originData?.['station']);
  const answers = keepFitting({
    power: draft.power ?? parsePowerByGridAnswer(station['powerMode']),
    solar: draft.solar ?? parseSolarUsageAnswer(station['pvSystemGenerationType']),
    battery: draft.battery ?? parseEquippedWithBatteryAnswer(station['hasBattery']),
  });
  // The service has a capacity for every house, also for those without panels.
  const hasStored = hasPanels(parseSolarUsageAnswer(station['pvSystemGenerationType']));
  const stored = hasStored ? toText(station['installedCapacity']) : null;
  const capacity = draft.capacity ?? showDecimalPoint(stored ?? '');

  const isNew = !houseId;
  const hasNmi = isNew && checkShouldShowNMI(draft.region[0]?.id);
  const stepsBefore = isNew ? (hasNmi ? 2 : 1) : 0;
  return {
    answers,
    /** As typed. */
    capacity,
    /** As the service reads it; null for a house without panels. */
    sentCapacity: hasNmi || hasPanels(answers.solar) ? normalizeNumberSeparator(capacity) : null,
    change,
    hasNmi,
    getProgress: (question: 1 | 2 | 3) => ({ total: stepsBefore + 3, current: stepsBefore + question }),
  };
}
