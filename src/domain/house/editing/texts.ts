import { RegexRules } from '@/config/patterns';
import type { TextKey } from '@/core/i18n';

/** Returns the fault of a required text, or null if it can be saved. */
const verifier =
  (whenEmpty: TextKey, whenEmoji: TextKey) =>
  (text: string): TextKey | null => {
    if (!text.trim()) return whenEmpty;
    return RegexRules.emoji.test(text) ? whenEmoji : null;
  };

export const verifyHouseName = verifier('ah_no_name', 'ah_emoji_name');
export const verifyHouseAddress = verifier('ah_no_address', 'ah_emoji_address');
