import { type Ref, useImperativeHandle, useState } from 'react';
import { type ImageSourcePropType, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { i18nt, type TextKey } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space, TOUCH_SIZE } from '@/core/theme/layout';
import type { ColorName } from '@/core/theme/palettes';
import { SubTouchableOpacity } from '../controls/SubTouchableOpacity';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/icons';
import { Appear } from '../motion/Appear';
import { useCover } from '../page/Covered';
import { SubImage } from '../pictures/SubImage';
import { getTextStyle, SubText } from '../text/SubText';
import { DialogView } from './DialogView';
import { Frame } from './FrameHost';

export interface Operation {
  key: string;
  title: TextKey;
  icon?: IconName;
  /** Replaces the icon. */
  picture?: ImageSourcePropType;
  /** Default: the text colour. */
  titleColor?: ColorName;
}

/** Position of the tapped control on the screen, from `measure`. */
export interface ControlFrame {
  width: number;
  height: number;
  pageX: number;
  pageY: number;
}

/** Measures the control that a press event belongs to. */
export const measureControl = (
  event: { currentTarget: unknown },
  show: (frame: ControlFrame) => void,
): void => {
  const control = event.currentTarget as View;
  control.measure((_x, _y, width, height, pageX, pageY) => show({ width, height, pageX, pageY }));
};

export interface OperationPopHandle<Entry extends Operation = Operation> {
  showOperation(frame: ControlFrame, operations: readonly Entry[]): void;
  hidden(): void;
}

export interface OperationPopViewProps<Entry extends Operation> {
  ref?: Ref<OperationPopHandle<Entry>>;
  /** Called after the menu has closed. */
  onPress(entry: Entry): void;
  /** Called whenever the menu closes. */
  onClose?(): void;
}

/** A menu next to the control that opens it: below, or above if there is no space. */
export function OperationPopView<Entry extends Operation>({
  ref,
  onPress,
  onClose,
}: OperationPopViewProps<Entry>) {
  const [shown, setShown] = useState<{ frame: ControlFrame; operations: readonly Entry[] } | null>(null);
  const hide = () => {
    setShown(null);
    onClose?.();
  };
  useImperativeHandle(ref, () => ({
    showOperation: (frame, operations) => setShown({ frame, operations }),
    hidden: hide,
  }));
  useCover(shown !== null, hide);
  if (!shown) return null;
  const pick = (entry: Entry) => {
    hide();
    onPress(entry);
  };
  return (
    <Frame>
      <Menu {...shown} onPick={pick} onCancel={hide} />
    </Frame>
  );
}

interface MenuProps<Entry> {
  frame: ControlFrame;
  operations: readonly Entry[];
  onPick(entry: Entry): void;
  onCancel(): void;
}

function Menu<Entry extends Operation>({ frame, operations, onPick, onCancel }: MenuProps<Entry>) {
  const { appColor } = useUserInterfaceStyle();
  const screen = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const rowHeight = Math.max(TOUCH_SIZE, Number(getTextStyle('body').lineHeight) + 2 * space.s);
  const height = rowHeight * operations.length + 2 * space.xs;
  const below = frame.pageY + frame.height + space.xs;
  const isBelow = below + height <= screen.height - insets.bottom;
  const isAtRight = frame.pageX + frame.width / 2 > screen.width / 2;
  return (
    <View style={StyleSheet.absoluteFill}>
      <SubTouchableOpacity
        aria-label={i18nt('close')}
        interval={0}
        activeOpacity={1}
        onPress={onCancel}
        // Otherwise VoiceOver and Voice Control touch its middle, where the menu may lie.
        onAccessibilityTap={onCancel}
        style={StyleSheet.absoluteFill}
      />
      <Appear
        way="grow"
        style={[
          styles.menu,
          { backgroundColor: appColor.card_bg_tip, maxWidth: screen.width - 2 * space.l },
          isBelow
            ? { top: below }
            : { bottom: Math.min(screen.height - frame.pageY + space.xs, screen.height - height) },
          isAtRight
            ? { right: Math.max(space.s, screen.width - frame.pageX - frame.width) }
            : { left: Math.max(space.s, frame.pageX) },
        ]}
      >
        <DialogView role="menu">
          {operations.map((entry) => {
            const color = appColor[entry.titleColor ?? 'text_headline'];
            return (
              <SubTouchableOpacity
                key={entry.key}
                role="menuitem"
                onPress={() => onPick(entry)}
                style={[styles.row, { height: rowHeight }]}
              >
                {entry.picture && <SubImage source={entry.picture} style={styles.picture} />}
                {entry.icon && <Icon name={entry.icon} size={20} color={color} />}
                <SubText color={color} numberOfLines={1} style={styles.title}>
                  {i18nt(entry.title)}
                </SubText>
              </SubTouchableOpacity>
            );
          })}
        </DialogView>
      </Appear>
    </View>
  );
}

const styles = StyleSheet.create({
  menu: {
    position: 'absolute',
    minWidth: 180,
    paddingVertical: space.xs,
    borderRadius: radius.card,
    boxShadow: '0 4px 24px #1F252C33',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, paddingHorizontal: space.l },
  picture: { width: 28, height: 28 },
  title: { flexShrink: 1 },
});
