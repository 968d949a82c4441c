import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import type { ConfigLogLine } from '@/core/native/link/DeviceLink';
import { getIsSupportDebug } from '@/core/settings';
import { space } from '@/core/theme/layout';
import { withRemark } from '@/core/values/texts';
import { SubmitButton } from '@/ui/controls/buttons';
import { Card } from '@/ui/page/Card';
import { useAnnouncement } from '@/ui/text/announce';
import { SubText } from '@/ui/text/SubText';

interface StageProps {
  picture: ReactNode;
  title: string;
  /** Shown after the title. */
  secondsLeft?: number;
  children?: ReactNode;
}

/** Shows the state of a set-up at a glance. */
export function Stage({ picture, title, secondsLeft, children }: StageProps) {
  useAnnouncement(title);
  return (
    <Card style={styles.stage}>
      {picture}
      <SubText preset="headline" role="status" style={styles.middle}>
        {secondsLeft ? withRemark(title, String(secondsLeft)) : title}
      </SubText>
      {children}
    </Card>
  );
}

export const StageNote = ({ children }: { children: ReactNode }) => (
  <SubText preset="note" style={styles.middle}>
    {children}
  </SubText>
);

/** Numbered list of things to try. */
export const StageList = ({ items }: { items: string[] }) => (
  <View style={styles.list}>
    {items.map((item, position) => (
      <SubText key={item} preset="note">{`${position + 1}. ${item}`}</SubText>
    ))}
  </View>
);

/** Shown during long waits, with a button to stop. */
export const LateNote = ({ onStop }: { onStop(): void }) => (
  <>
    <StageNote>{i18nt('own_takes_longer')}</StageNote>
    <SubmitButton title={i18nt('own_stop_waiting')} preset="secondary" onPress={onStop} />
  </>
);

/** For testers: log of the native set-up. */
export const LogView = ({ logList = [] }: { logList?: ConfigLogLine[] }) =>
  getIsSupportDebug() && logList.length > 0 ? (
    <Card style={styles.log}>
      {logList.map(({ date, message }) => (
        <SubText key={date + message} preset="caption" selectable>
          {`${date}\n${message}`}
        </SubText>
      ))}
    </Card>
  ) : null;

const styles = StyleSheet.create({
  stage: { alignItems: 'center', gap: space.m, paddingVertical: space.xl },
  list: { alignSelf: 'stretch', gap: space.s },
  middle: { textAlign: 'center' },
  log: { gap: space.s },
});
