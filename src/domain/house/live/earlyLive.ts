import { EffectActions } from '@/config/EffectActions';
import { getSession } from '@/core/session';
import { isSame } from '@/core/values/json';
import { withinTime } from '@/core/withinTime';
import { isLeftToPage } from '@/net/client';
import type { Result } from '@/store/effects';
import { request } from '@/store/hooks';
import type { AppDispatch } from '@/store/state';
import type { HouseId } from '../model/records';
import type { HouseRealtimeInfo } from './model';

type Answer = Promise<Result<HouseRealtimeInfo>>;
let early: { houseId: HouseId; session: AbortSignal; answer: Answer } | null = null;
let answered: Promise<unknown> = Promise.resolve();

/**
 * Requests the live values before Home is drawn, when the app starts. Home then takes the answer with
 * `takeEarlyLive`.
 */
export function askLiveEarly(dispatch: AppDispatch, houseId: HouseId): void {
  const answer = request(dispatch, EffectActions.REQUEST_HOUSE_REALTIME_DATE, {
    houseId,
    errorHandler: isLeftToPage,
  });
  early = { houseId, session: getSession(), answer };
  answered = answer;
}

export function takeEarlyLive(houseId: HouseId): Answer | null {
  const taken = early;
  early = null;
  return taken && !taken.session.aborted && isSame(taken.houseId, houseId) ? taken.answer : null;
}

const PATIENCE = 1000;
/** Resolves once the live values have arrived, at the latest after a second. Less urgent requests wait for it. */
export const afterEarlyLive = (): Promise<unknown> => withinTime(answered, PATIENCE);
