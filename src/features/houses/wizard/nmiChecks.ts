import type { TextKey } from '@/core/i18n';
import type { DateComponent } from '@/core/values/dates';
import { normalizeNumberSeparator } from '@/core/values/numbers';
import { findNMIFault } from '@/domain/house/model/nmi';

/** Fields that the grid rules check. */
export interface GridFacts {
  nmi: string;
  /** kWp, as typed. */
  capacity: string;
  productionDate: DateComponent | null;
}

export interface Remark {
  field: keyof GridFacts;
  text: TextKey;
}

const GIGAWATT = 1_000_000;

/** Returns the first field to correct. */
export function findFault({ nmi, capacity, productionDate }: GridFacts): Remark | null {
  const nmiFault = findNMIFault(nmi);
  if (nmiFault) return { field: 'nmi', text: nmiFault };
  if (!capacity) return { field: 'capacity', text: 'nmi_4' };
  if (!/^\d+[.,]?\d*$/.test(capacity)) return { field: 'capacity', text: 'nmi_20' };
  return productionDate ? null : { field: 'productionDate', text: 'nmi_21' };
}

/** Returns unusual values. People may keep them. */
export function findReminders({ nmi, capacity }: GridFacts): Remark[] {
  const reminders: [isDue: boolean, Remark][] = [
    [!nmi, { field: 'nmi', text: 'nmi_18' }],
    [!/[.,]/.test(capacity), { field: 'capacity', text: 'nmi_14' }],
    [Number(normalizeNumberSeparator(capacity)) >= GIGAWATT, { field: 'capacity', text: 'nmi_17' }],
  ];
  return reminders.flatMap(([isDue, remark]) => (isDue ? remark : []));
}
