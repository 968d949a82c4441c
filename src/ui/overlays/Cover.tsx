import { type ComponentType, Fragment, type ReactNode, useEffect, useRef, useState } from 'react';
import { KeyboardAvoidingView, Pressable, StyleSheet } from 'react-native';
import { createShared } from '@/core/shared';
import { useUserInterfaceStyle } from '@/core/theme';
import type { CoverWay } from './motion/coverWays';
import { SwipeDown } from './motion/SwipeDown';
import { useCoverMotion } from './motion/useCoverMotion';

/** Animation of each position, and how the free height is divided above and below the content. */
const PLACES = {
  bottom: { way: 'rise', above: 1, below: 0 },
  center: { way: 'grow', above: 1, below: 1 },
  top: { way: 'drop', above: 0, below: 1 },
  topCenter: { way: 'grow', above: 1, below: 2 },
} satisfies Record<string, { way: CoverWay; above: number; below: number }>;
export type CoverPosition = keyof typeof PLACES;

/** Messages must not lie on a sheet. */
export const openSheets = createShared(0);

export interface CoverProps {
  visible: boolean;
  position: CoverPosition;
  /** Height at the top that stays uncovered, for menus below a bar. */
  topMargin?: number;
  /** Called when people tap outside the content or swipe a sheet down. */
  onCancel?(): void;
  /** Describes the tap outside for screen readers. Omit it if a button does the same. */
  cancelLabel?: string;
  /** Renders the cover in another place of the tree. */
  Host?: ComponentType<{ children: ReactNode }>;
  children?: ReactNode;
}

/**
 * Dims the screen and animates its content in and out. The content stays until it has left, even if the owner
 * has nothing more to show.
 */
export function Cover({ Host = Fragment, ...props }: CoverProps) {
  const [isDrawn, setDrawn] = useState(props.visible);
  if (props.visible && !isDrawn) setDrawn(true);
  const content = useRef(props.children);
  if (props.children) content.current = props.children;
  return isDrawn ? (
    <Host>
      <Moved {...props} onHidden={() => setDrawn(false)}>
        {content.current}
      </Moved>
    </Host>
  ) : null;
}

function Moved({
  visible,
  position,
  topMargin = 0,
  onCancel,
  cancelLabel,
  onHidden,
  children,
}: CoverProps & { onHidden(): void }) {
  const { appColor } = useUserInterfaceStyle();
  const isShowing = useRef(false);
  const { way, above, below } = PLACES[position];
  const { Moving, dim, content } = useCoverMotion(way, visible, (isShown) => {
    isShowing.current = isShown;
    if (!isShown) onHidden();
  });
  const isSheet = visible && position === 'bottom';
  useEffect(() => {
    if (!isSheet) return;
    openSheets.set(openSheets.get() + 1);
    return () => openSheets.set(openSheets.get() - 1);
  }, [isSheet]);
  // Ignore taps until the content has arrived: they were meant for the previous screen.
  const cancel = () => {
    if (visible && isShowing.current) onCancel?.();
  };
  const beside = (flex: number, label = cancelLabel) =>
    flex > 0 && (
      <Pressable
        testID="beside"
        role="button"
        aria-hidden={!onCancel || !label}
        tabIndex={onCancel && label ? 0 : -1}
        aria-label={label}
        onPress={cancel}
        style={{ flex }}
      />
    );
  return (
    <KeyboardAvoidingView
      behavior="padding"
      aria-hidden={!visible}
      style={[StyleSheet.absoluteFill, !visible && styles.leaving]}
    >
      <Moving
        ref={dim.ref}
        style={[
          StyleSheet.absoluteFill,
          { top: topMargin, backgroundColor: appColor.basic_mask_layer },
          dim.style,
        ]}
      />
      {topMargin > 0 && (
        <Pressable aria-hidden tabIndex={-1} onPress={cancel} style={{ height: topMargin }} />
      )}
      {beside(above)}
      <Moving {...content} style={[styles.content, content.style]}>
        {way === 'rise' && onCancel ? (
          <SwipeDown isHere={visible} onAway={cancel}>
            {children}
          </SwipeDown>
        ) : (
          children
        )}
      </Moving>
      {beside(below, above > 0 ? undefined : cancelLabel)}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  content: { flexShrink: 1 },
  leaving: { pointerEvents: 'none' },
});
