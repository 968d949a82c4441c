import type { TextKey } from '@/core/i18n';
import type { DrawingPhotoParam } from '@/domain/panel-layout/api';
import {
  type DrawingRecognition,
  type LayoutDrawingPage,
  LayoutDrawingsType,
} from '@/domain/panel-layout/drawings';

/** Reason for rejecting a drawing, and what people can do instead of deleting it. */
export interface Objection {
  reason: TextKey;
  serials?: string[];
  offer?: 'ADD' | 'ATTACH';
}

/** Null if the drawing is fine. `canAttach`: its new optimizers can be added to the house. */
export function judgeDrawing(
  found: DrawingRecognition,
  purpose: LayoutDrawingsType,
  canAttach = false,
): Objection | null {
  const all = found.snListCount;
  const isNew = found.newSnListCount > 0;
  const isForeign = found.existInOtherStationSnListCount > 0;
  const attach = canAttach ? { offer: 'ATTACH' as const } : {};

  if (all <= 0) return { reason: 'optimizer_layout_drawing_word_29' };
  if (found.repeatedSnListCount > 0)
    return { reason: 'optimizer_layout_drawing_word_30', serials: found.repeatedSnList };
  if (isForeign && found.existInOtherStationSnListCount >= all)
    return { reason: 'optimizer_layout_drawing_word_31' };
  if (isNew && found.newSnListCount >= all) return { reason: 'optimizer_layout_drawing_word_31', ...attach };
  // Without an id no plan can be made from it.
  if (found.id === null) return { reason: 'optimizer_layout_drawing_word_20' };
  if (!isNew && !isForeign) return null;

  const reason = 'optimizer_layout_drawing_word_32';
  const isBulk = purpose === LayoutDrawingsType.BATCH_ADD_OP;
  if (isBulk && found.existInCurrStationSnListCount > 0 && !isNew) return { reason };
  return { reason, offer: 'ADD', ...(isNew && attach) };
}

type Slots = readonly LayoutDrawingPage[];

/** Adds the optimizers that are also on drawings which have come while this one was on its way. */
export function compareWithOthers(found: DrawingRecognition, slots: Slots, key: number): DrawingRecognition {
  const others = new Set(slots.flatMap((slot) => (slot.key === key ? [] : slot.snList)));
  const repeatedSnList = found.snList.filter((sn) => others.has(sn));
  return repeatedSnList.length
    ? { ...found, repeatedSnList, repeatedSnListCount: repeatedSnList.length }
    : found;
}

export const isFilled = ({ url, id }: LayoutDrawingPage): boolean => Boolean(url && id);

const change = (slots: Slots, key: number, change: Partial<LayoutDrawingPage>) =>
  slots.map((slot) => (slot.key === key ? { ...slot, ...change } : slot));

export const fillSlot = (slots: Slots, key: number, { url, id, snList, newSnList }: DrawingRecognition) =>
  change(slots, key, { url, id: String(id ?? ''), snList, newSnList });

export const emptySlot = (slots: Slots, key: number) =>
  change(slots, key, { url: '', id: '', snList: [], newSnList: [] });

/** A drawing's position in the grid tells where its panels are on the roof. */
export const numberSlots = (slots: Slots): LayoutDrawingPage[] =>
  slots.map((slot, index) => ({ ...slot, index, page: String(index + 1) }));

export const toPhotoParams = (slots: Slots): DrawingPhotoParam[] =>
  slots.filter(isFilled).map(({ index, id }) => ({
    rowNum: Math.floor(index / 3) + 1,
    columnNum: (index % 3) + 1,
    recognitionPhotoId: id,
  }));
