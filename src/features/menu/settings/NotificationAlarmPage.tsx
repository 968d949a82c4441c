import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt, type TextKey } from '../../../core/i18n';
import { space } from '../../../core/theme/layout';
import { Switcher } from '../../../ui/controls/Switcher';
import { RowsCard, SectionTitle } from '../../../ui/page/Card';
import { PageView } from '../../../ui/page/PageView';
import { SubText } from '../../../ui/text/SubText';

const KINDS: { title: TextKey; content: TextKey }[] = [
  { title: 'notify_alarm_3', content: 'notify_alarm_4' },
  { title: 'notify_alarm_5', content: 'notify_alarm_6' },
  { title: 'notify_alarm_7', content: 'notify_alarm_8' },
];

/** Keeps nothing: the service has no place for these choices. */
export function NotificationAlarmPage() {
  const [off, setOff] = useState<TextKey[]>([]);
  const toggle = (kind: TextKey) =>
    setOff(off.includes(kind) ? off.filter((other) => other !== kind) : [...off, kind]);
  return (
    <PageView>
      <SectionTitle>{i18nt('notify_alarm_2')}</SectionTitle>
      <RowsCard>
        {KINDS.map(({ title, content }) => (
          <View key={title} style={styles.row}>
            <View style={styles.texts}>
              <SubText>{i18nt(title)}</SubText>
              <SubText preset="note" tone="quiet">
                {i18nt(content)}
              </SubText>
            </View>
            <Switcher label={i18nt(title)} on={!off.includes(title)} onPress={() => toggle(title)} />
          </View>
        ))}
      </RowsCard>
    </PageView>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.l },
  texts: { flex: 1, gap: space.xs },
});
