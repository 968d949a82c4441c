import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { i18nt } from '../../core/i18n';
import { useCover } from '../page/Covered';
import { Cover, type CoverPosition, type CoverProps } from './Cover';
import { Frame } from './FrameHost';

export const ModalViewPostion = {
  /** A sheet. */
  Bottom: 'bottom',
  /** A dialog. */
  Center: 'center',
  Top: 'top',
  /** A dialog that leaves room for the keyboard. */
  TopCenter: 'topCenter',
} as const;

export interface CoverModalViewProps extends Omit<CoverProps, 'position' | 'cancelLabel' | 'Host'> {
  position?: CoverPosition;
  /** Runs after a tap beside the content or a sheet's push down; the owner then sets `visible` to false. */
  onCancel?(): void;
}

/** Lays a page's sheet or dialog over the whole screen. Its content starts afresh at each opening. */
export function CoverModalView({ position = 'bottom', ...cover }: CoverModalViewProps) {
  // Android's back key leaves frames alone, as it does everywhere in the app; in a browser Escape closes them.
  useCover(cover.visible, Platform.OS === 'web' ? cover.onCancel : undefined);
  return <Cover {...cover} position={position} cancelLabel={i18nt('close')} Host={DialogFrame} />;
}

const DialogFrame = ({ children }: { children: ReactNode }) => (
  <Frame>
    <View accessibilityViewIsModal style={StyleSheet.absoluteFill}>
      {children}
    </View>
  </Frame>
);

/** Hangs below the control that opens it; `topMargin` is that control's lower edge on the screen. */
export const DropDownPopModalView = (
  props: Omit<CoverModalViewProps, 'position' | 'topMargin'> & { topMargin: number },
) => <CoverModalView {...props} position="top" />;

// ---- Called by nothing yet ----

export const OverlayModalPosition = { top: 'top', center: 'center', bottom: 'bottom' } as const;

/** The same frame under the name that pickers and lists know it by. */
export const OverlayModalView = CoverModalView;
