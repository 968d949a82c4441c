import { Fragment, type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space } from '@/core/theme/layout';
import { type ButtonPreset, buttonRow, SubmitButton } from '../controls/buttons';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/icons';
import { HorizontalDivideLine, VerticalDivideLine } from '../page/dividers';
import { SubText } from '../text/SubText';
import { DialogView } from './DialogView';

export interface DialogButton {
  title: string;
  preset?: ButtonPreset;
  /** False fades the button and disables it. */
  enable?: boolean;
  onPress?(): void;
}

export interface DialogCardProps {
  title?: string | null;
  /** Shown before the title. */
  titleIcon?: IconName;
  titleIconColor?: string;
  /** Shown above everything else, such as a large icon or a spinner. */
  head?: ReactNode;
  message?: string | null;
  /** Shown under the message. */
  children?: ReactNode;
  /** From left to right. */
  buttons: DialogButton[];
  /** Separates the buttons by thin lines, for yes-or-no questions. */
  hasPlainButtons?: boolean;
  /** Gives each button a line of its own, also when a title becomes shorter. */
  isStacked?: boolean;
}

const MOST_OF_SCREEN = 0.85;

/** Layout of all dialogs. Long contents scroll, while title and buttons stay visible. */
export function DialogCard({
  title,
  titleIcon,
  titleIconColor,
  head,
  message,
  children,
  buttons,
  hasPlainButtons,
  isStacked,
}: DialogCardProps) {
  const row = hasPlainButtons ? styles.plainButtons : [buttonRow.row, styles.buttons];
  const share = hasPlainButtons ? styles.share : [buttonRow.button, isStacked && styles.stacked];
  const { appColor } = useUserInterfaceStyle();
  const { height } = useWindowDimensions();
  const [room, setRoom] = useState(0);
  const [length, setLength] = useState(0);
  return (
    <DialogView
      role="alertdialog"
      label={title || message || undefined}
      style={[
        styles.place,
        styles.card,
        { maxHeight: height * MOST_OF_SCREEN, backgroundColor: appColor.card_bg_pop },
      ]}
    >
      {head && <View style={styles.head}>{head}</View>}
      {title ? (
        <View style={styles.titleRow}>
          {titleIcon && <Icon name={titleIcon} size={20} color={titleIconColor ?? appColor.status_warning} />}
          <SubText preset="headline" role="heading" style={styles.title}>
            {title}
          </SubText>
        </View>
      ) : null}
      {message || children ? (
        <ScrollView
          // Scroll a new text to its start.
          key={message}
          onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}
          onContentSizeChange={(_width, fullHeight) => setLength(fullHeight)}
          style={[
            styles.scroll,
            // The visible part may end between two paragraphs, and would look complete.
            room > 0 && length > room + 1 && [styles.cut, { borderColor: appColor.card_line }],
          ]}
          contentContainerStyle={styles.content}
          keyboardShouldPersistTaps="handled"
        >
          {message ? (
            <SubText preset="note" selectable style={styles.message}>
              {message}
            </SubText>
          ) : null}
          {children}
        </ScrollView>
      ) : null}
      {hasPlainButtons && <HorizontalDivideLine style={styles.line} />}
      <View style={buttons.length ? row : styles.end}>
        {buttons.map((button, position) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: titles may count seconds
          <Fragment key={position}>
            {hasPlainButtons && position > 0 && <VerticalDivideLine />}
            <SubmitButton {...button} style={buttons.length > 1 ? share : styles.lone} />
          </Fragment>
        ))}
      </View>
    </DialogView>
  );
}

const styles = StyleSheet.create({
  place: { width: '100%', maxWidth: 420, alignSelf: 'center' },
  card: { paddingTop: space.xl, gap: space.m, borderRadius: radius.card, overflow: 'hidden' },
  head: { alignItems: 'center', marginBottom: space.xs },
  titleRow: {
    flexDirection: 'row',
    justifyContent: 'center',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.xl,
  },
  title: { flexShrink: 1, textAlign: 'center' },
  content: { paddingHorizontal: space.xl, gap: space.l },
  scroll: { flexGrow: 0, flexShrink: 1 },
  cut: { borderBottomWidth: 1 },
  message: { textAlign: 'center' },
  buttons: { padding: space.xl, paddingTop: space.m },
  end: { height: space.m },
  line: { marginTop: space.m },
  plainButtons: { flexDirection: 'row', marginTop: -space.m },
  share: { flexGrow: 1, flexBasis: 96 },
  stacked: { minWidth: '100%' },
  lone: { minWidth: '50%' },
});
