import { useState } from 'react';
import { i18nt, type TextKey } from '@/core/i18n';
import { SwitchItemView } from '@/ui/controls/SwitchItemView';
import { RowsCard, SectionTitle } from '@/ui/page/Card';
import { PageView } from '@/ui/page/PageView';

const KINDS: { title: TextKey; content: TextKey }[] = [
  { title: 'notify_alarm_3', content: 'notify_alarm_4' },
  { title: 'notify_alarm_5', content: 'notify_alarm_6' },
  { title: 'notify_alarm_7', content: 'notify_alarm_8' },
];

/** Stores nothing: the service has no field for these choices. */
export function NotificationAlarmPage() {
  const [off, setOff] = useState<TextKey[]>([]);
  const toggle = (kind: TextKey) =>
    setOff(off.includes(kind) ? off.filter((other) => other !== kind) : [...off, kind]);
  return (
    <PageView>
      <SectionTitle>{i18nt('notify_alarm_2')}</SectionTitle>
      <RowsCard>
        {KINDS.map(({ title, content }) => (
          <SwitchItemView
            key={title}
            title={i18nt(title)}
            desc={i18nt(content)}
            isSelected={!off.includes(title)}
            onSwitchPress={() => toggle(title)}
          />
        ))}
      </RowsCard>
    </PageView>
  );
}
