import { type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { getElapsed } from '@/core/clock';
import { i18nt, interpolate } from '@/core/i18n';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { SubText } from '@/ui/text/SubText';

/** Start times of the countdowns, which continue after their page has closed. */
const starts = new Map<string, number>();

function getSecondsLeft(id: string, count: number): number {
  return Math.max(0, count - Math.round(getElapsed(starts.get(id) ?? 0) / 1000));
}

export interface CountDownHandle {
  startCountDown(): void;
}

export interface CountDownButtonProps {
  ref?: Ref<CountDownHandle>;
  /** Buttons with the same id share one countdown. */
  id: string;
  /** Seconds. */
  count?: number;
  /** Starts counting at once, for codes that were just sent. */
  startLaunch?: boolean;
  beginText?: string;
  endText?: string;
  changeWithCount?(secondsLeft: number): string;
  isPressEnable: boolean;
  /** Sends the code. Call `startCountDown` after it has succeeded. */
  pressAction(): void;
  style?: StyleProp<ViewStyle>;
}

/** Button inside the code's field that sends a verification code. It is disabled for a while after each one. */
export function CountDownButton({
  ref,
  id,
  count = 60,
  startLaunch = false,
  beginText = i18nt('forgot_password_8'),
  endText = i18nt('forgot_password_10'),
  changeWithCount = (secondsLeft) => interpolate(i18nt('forgot_password_9'), secondsLeft),
  isPressEnable,
  pressAction,
  style,
}: CountDownButtonProps) {
  /** Null before the first countdown, 0 after it. */
  const [secondsLeft, setSecondsLeft] = useState(() => getSecondsLeft(id, count) || null);
  const isCounting = Boolean(secondsLeft);

  const startCountDown = () => {
    starts.set(id, Date.now());
    setSecondsLeft(count);
  };
  useImperativeHandle(ref, () => ({ startCountDown }));
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the button shows
  useEffect(() => {
    if (startLaunch) startCountDown();
  }, []);

  useEffect(() => {
    if (!isCounting) return;
    const timer = setInterval(() => setSecondsLeft(getSecondsLeft(id, count)), 100);
    return () => clearInterval(timer);
  }, [isCounting, id, count]);

  const isEnabled = isPressEnable && !isCounting;
  return (
    <SubTouchableOpacity disabled={!isEnabled} onPress={pressAction} style={[styles.button, style]}>
      <SubText preset="note" tone={isEnabled ? 'accent' : 'quiet'} style={styles.text}>
        {secondsLeft ? changeWithCount(secondsLeft) : secondsLeft === 0 ? endText : beginText}
      </SubText>
    </SubTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  // Long texts must leave space for the code.
  button: { minHeight: TOUCH_SIZE, maxWidth: '45%', paddingHorizontal: space.s, justifyContent: 'center' },
  text: { textAlign: 'right', fontVariant: ['tabular-nums'] },
});
