import { HudUtil } from '../core/hud';
import { i18nt, type TextKey } from '../core/i18n';
import type { Result } from './effects';

/**
 * Saves the user's changes. If somebody else has saved meanwhile, `save` fails with the version that it would
 * overwrite, and people decide. To overwrite it, `save` is called again with that version. Returns null if they
 * keep the other version or have left the page.
 */
export async function saveOrConfirm<Data, Version>(
  save: (replaced?: Version) => Promise<Result<Data> | null>,
  findReplaced: (answer: Result<Data>) => Version | undefined,
  question: TextKey,
  agreed?: Version,
): Promise<Result<Data> | null> {
  const answer = await save(agreed);
  const replaced = answer ? findReplaced(answer) : undefined;
  if (replaced === undefined) return answer;
  const isWanted = await HudUtil.ask({ message: i18nt(question), confirmText: i18nt('sure') });
  return isWanted ? saveOrConfirm(save, findReplaced, question, replaced) : null;
}
