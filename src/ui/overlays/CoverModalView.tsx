import { type ReactNode, useRef, useState } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet, useWindowDimensions } from 'react-native';
import { i18nt } from '../../core/i18n';
import { useUserInterfaceStyle } from '../../core/theme';
import { SubTouchableOpacity } from '../controls/SubTouchableOpacity';
import { useCover } from '../page/Covered';
import { Frame } from './FrameHost';
import { useCoverMotion } from './useCoverMotion';

export const ModalViewPostion = {
  Bottom: 'bottom',
  Center: 'center',
  Top: 'top',
  TopCenter: 'topCenter',
} as const;
export const OverlayModalPosition = { top: 'top', center: 'center', bottom: 'bottom' } as const;
type Position = (typeof ModalViewPostion)[keyof typeof ModalViewPostion];

/** The free height above and below the content. */
const FREE_PARTS: Record<Position, [above: number, below: number]> = {
  bottom: [1, 0],
  center: [1, 1],
  top: [0, 1],
  topCenter: [1, 2],
};

export interface CoverModalViewProps {
  visible: boolean;
  position?: Position;
  /** Off: the content stands in place at once; only the dimming fades. */
  isNeedAnime?: boolean;
  /** Down to here the screen stays clear: for what hangs below a bar. */
  topMargin?: number;
  /** Runs after a tap beside the content; the owner then sets `visible` to false. */
  onCancel?(): void;
  children?: ReactNode;
}

/** Dims the screen and slides its content in. Its content starts afresh at each opening. */
export function CoverModalView(props: CoverModalViewProps) {
  const [isDrawn, setDrawn] = useState(props.visible);
  if (props.visible && !isDrawn) setDrawn(true);
  return isDrawn ? (
    <Frame>
      <Cover {...props} onHidden={() => setDrawn(false)} />
    </Frame>
  ) : null;
}

/** Hangs below the control that opens it; `topMargin` is that control's lower edge on the screen. */
export const DropDownPopModalView = (
  props: Omit<CoverModalViewProps, 'position' | 'topMargin'> & { topMargin: number },
) => <CoverModalView {...props} position={ModalViewPostion.Top} />;

/** The same frame under the name that pickers and lists know it by. */
export const OverlayModalView = CoverModalView;

function Cover({
  visible,
  position = ModalViewPostion.Bottom,
  isNeedAnime = true,
  topMargin = 0,
  onCancel,
  onHidden,
  children,
}: CoverModalViewProps & { onHidden(): void }) {
  const { appColor } = useUserInterfaceStyle();
  const { height } = useWindowDimensions();
  const isShowing = useRef(false);
  const { Moving, dim, slide } = useCoverMotion(visible, height, (isShown) => {
    isShowing.current = isShown;
    if (!isShown) onHidden();
  });

  // A tap that was meant for the screen before must not close what has just come.
  const cancel = () => {
    if (visible && isShowing.current) onCancel?.();
  };
  // Android's back key leaves frames alone, as it does everywhere in the app; in a browser Escape closes them.
  useCover(visible, Platform.OS === 'web' ? cancel : undefined);
  const [above, below] = FREE_PARTS[position];
  return (
    <KeyboardAvoidingView behavior="padding" style={StyleSheet.absoluteFill} role="dialog" aria-modal>
      <Moving
        ref={dim.ref}
        style={[
          StyleSheet.absoluteFill,
          { top: topMargin, backgroundColor: appColor.basic_mask_layer },
          dim.style,
        ]}
      />
      {topMargin > 0 && <SubTouchableOpacity aria-hidden onPress={cancel} style={{ height: topMargin }} />}
      {above > 0 && (
        <SubTouchableOpacity
          aria-hidden={!onCancel}
          aria-label={i18nt('close')}
          onPress={cancel}
          style={{ flex: above }}
        />
      )}
      <Moving ref={isNeedAnime ? slide.ref : undefined} style={[styles.content, isNeedAnime && slide.style]}>
        {children}
      </Moving>
      {below > 0 && (
        <SubTouchableOpacity
          aria-hidden={above > 0 || !onCancel}
          aria-label={i18nt('close')}
          onPress={cancel}
          style={{ flex: below }}
        />
      )}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ content: { flexShrink: 1 } });
