import { type Checked, maybe, text } from '../check';
import { state } from '../state';

/** Fields of a passed human check. All are empty without one. */
export const humanFields = {
  sessionId: maybe(text),
  token: maybe(text),
  sign: maybe(text),
  scene: maybe(text),
  appKey: maybe(text),
  googleResponse: maybe(text),
  googleSiteKey: maybe(text),
  googleExpectedAction: maybe(text),
};

type Result = { [K in keyof typeof humanFields]: Checked<(typeof humanFields)[K]> };

const used = state(() => new Set<string>());

/** One result serves one call. */
export function isHuman(result: Result): boolean {
  const slide = result.sessionId && result.sign && result.scene && result.appKey && result.token;
  const issuedFor = btoa(`${result.googleSiteKey} ${result.googleExpectedAction}`);
  const google = result.googleResponse?.startsWith(`0cA${issuedFor}.`) && result.googleResponse;
  const proof = slide || google;
  if (!proof || used.current.has(proof)) return false;
  used.current.add(proof);
  return true;
}
