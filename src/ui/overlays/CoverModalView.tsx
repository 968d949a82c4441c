import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useCover } from '../page/Covered';
import { Cover, type CoverPosition, type CoverProps } from './Cover';
import { Frame } from './FrameHost';

export const ModalViewPostion = {
  /** For sheets. */
  Bottom: 'bottom',
  /** For dialogs. */
  Center: 'center',
  Top: 'top',
  /** For dialogs with a keyboard. */
  TopCenter: 'topCenter',
} as const;

export interface CoverModalViewProps extends Omit<CoverProps, 'position' | 'cancelLabel' | 'Host'> {
  position?: CoverPosition;
  /** Called when people tap outside the content or swipe a sheet down. Set `visible` to false then. */
  onCancel?(): void;
}

/** Shows a sheet or dialog over the whole screen. Its content is mounted anew each time it opens. */
export function CoverModalView({ position = 'bottom', ...cover }: CoverModalViewProps) {
  // Escape closes it in browsers. Android's back key does not, as everywhere in the app.
  useCover(cover.visible, Platform.OS === 'web' ? cover.onCancel : undefined);
  return <Cover {...cover} position={position} cancelLabel={i18nt('close')} Host={DialogFrame} />;
}

/**
 * Phones must draw it, since it keeps taps off the page until the content has left. It is not marked as modal:
 * VoiceOver would then ignore the questions and waits that lie above it.
 */
const DialogFrame = ({ children }: { children: ReactNode }) => (
  <Frame>
    <View collapsable={false} style={StyleSheet.absoluteFill}>
      {children}
    </View>
  </Frame>
);

/** A menu below the control that opens it. `topMargin` is the lower edge of that control on the screen. */
export const DropDownPopModalView = (
  props: Omit<CoverModalViewProps, 'position' | 'topMargin'> & { topMargin: number },
) => <CoverModalView {...props} position="top" />;
