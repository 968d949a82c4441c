import { Platform } from 'react-native';

/** For what a swipe up or down changes. Phones tell that by another property than browsers. */
export const adjustable = (role: 'slider' | 'spinbutton') =>
  Platform.OS === 'web' ? { role } : { accessible: true, accessibilityRole: 'adjustable' as const };

/** Marks the present choice in a list of buttons. Phones tell that by another property than browsers. */
export const current = (isCurrent: boolean) =>
  Platform.OS === 'web' ? { 'aria-current': isCurrent || undefined } : { 'aria-selected': isCurrent };
