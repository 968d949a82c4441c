import { Platform } from 'react-native';

/** Role for controls that change by swiping up or down. Phones and browsers use different properties. */
export const adjustable = (role: 'slider' | 'spinbutton') =>
  Platform.OS === 'web' ? { role } : { accessible: true, accessibilityRole: 'adjustable' as const };

/** Marks the current choice in a list of buttons. Phones and browsers use different properties. */
export const current = (isCurrent: boolean) =>
  Platform.OS === 'web' ? { 'aria-current': isCurrent || undefined } : { 'aria-selected': isCurrent };
