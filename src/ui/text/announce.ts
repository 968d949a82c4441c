import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Milliseconds. VoiceOver drops what comes while it still says what people have pressed. */
const PAUSE = 100;

/** Lets phones say what is new on a page, as browsers do by its role. The returned function prevents it. */
export function announce(text: string): () => void {
  const timer = setTimeout(() => AccessibilityInfo.announceForAccessibility(text), PAUSE);
  return () => clearTimeout(timer);
}

export const useAnnouncement = (text?: string | null): void =>
  useEffect(() => (text ? announce(text) : undefined), [text]);
