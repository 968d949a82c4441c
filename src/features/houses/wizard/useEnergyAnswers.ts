import { toRecord, toText } from '@/core/values/json';
import { normalizeNumberSeparator } from '@/core/values/numbers';
import { showDecimalPoint } from '@/core/values/units';
import type { HouseToEdit } from '@/domain/house/editing/saveHouse';
import {
  parseEquippedWithBatteryAnswer,
  parsePowerByGridAnswer,
  parseSolarUsageAnswer,
} from '@/domain/house/model/answers';
import { hasPanels, keepFitting } from '@/domain/house/model/energyAnswers';
import { checkShouldShowNMI } from '@/domain/house/model/nmi';
import { useDraft } from './draft';

/** Only set for an existing house. A new one only has its draft. */
export type HouseOfAnswers = Partial<HouseToEdit>;

/** Returns the new answers, and the stored ones where nothing was changed. */
export function useEnergyAnswers({ houseId, originData }: HouseOfAnswers) {
  const [draft, change] = useDraft();
  const station = toRecord(originData?.['station']);
  const answers = keepFitting({
    power: draft.power ?? parsePowerByGridAnswer(station['powerMode']),
    solar: draft.solar ?? parseSolarUsageAnswer(station['pvSystemGenerationType']),
    battery: draft.battery ?? parseEquippedWithBatteryAnswer(station['hasBattery']),
  });
  // The service stores a capacity even for houses without panels. Ignore it there.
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
    /** Formatted for the service. Null for a house without panels. */
    sentCapacity: hasNmi || hasPanels(answers.solar) ? normalizeNumberSeparator(capacity) : null,
    change,
    hasNmi,
    getProgress: (question: 1 | 2 | 3) => ({ total: stepsBefore + 3, current: stepsBefore + question }),
  };
}
