import { AlarmFrequencyType } from '@/config/enums';
import { i18nt } from '@/core/i18n';
import { getAlertLevelList } from '@/domain/device/alarms/levels';
import {
  changeAllowNotify,
  changeLevel,
  checkIsCanSave,
  type NotifyEdit,
  type NotifyForm,
} from '@/domain/device/alarms/notifyForm';
import { ChoiceRows } from '@/ui/controls/ChoiceRows';
import { SwitchItemView } from '@/ui/controls/SwitchItemView';
import { FormPage } from '@/ui/forms/FormPage';
import { AnswerPage } from '@/ui/page/AnswerPage';
import { Card, RowsCard, SectionTitle } from '@/ui/page/Card';
import { CommonHeaderView } from '@/ui/page/CommonHeaderView';
import { SubText } from '@/ui/text/SubText';
import { useAlarmNotifySettings } from './useAlarmNotifySettings';

const Header = () => <CommonHeaderView title={i18nt('alarm_notify_set_0')} />;

/** Settings for alarm notifications: on or off, levels and frequency. */
export function AlarmNotifySettingsPage() {
  const { stored, form, change, save } = useAlarmNotifySettings();
  if (!form)
    return (
      <AnswerPage header={<Header />} answer={stored}>
        {() => null}
      </AnswerPage>
    );
  return (
    <FormPage header={<Header />} canSubmit={checkIsCanSave(form)} onSubmit={save}>
      <Card isPadded={false}>
        <SwitchItemView
          title={i18nt('alarm_notify_set_1')}
          desc={i18nt('alarm_notify_set_2')}
          isSelected={form.isOn}
          onSwitchPress={() => change((newest) => changeAllowNotify(newest, !form.isOn))}
        />
      </Card>
      {form.isOn && <Choices form={form} onChange={change} />}
    </FormPage>
  );
}

const Choices = ({ form, onChange }: { form: NotifyForm; onChange(edit: NotifyEdit): void }) => (
  <>
    <SectionTitle>{i18nt('alarm_notify_set_3')}</SectionTitle>
    <RowsCard>
      {getAlertLevelList(false).map((level) => {
        const isOn = form.levels.includes(level.key);
        return (
          <SwitchItemView
            key={level.key}
            title={i18nt(level.setTitle)}
            desc={i18nt(level.setDesc)}
            isSelected={isOn}
            onSwitchPress={() => onChange((newest) => changeLevel(newest, level, !isOn))}
          />
        );
      })}
    </RowsCard>
    <SectionTitle>{i18nt('alarm_notify_set_10')}</SectionTitle>
    <SubText preset="note">{i18nt('alarm_notify_set_11')}</SubText>
    <ChoiceRows
      rows={Object.values(AlarmFrequencyType)}
      getTitle={({ label }) => i18nt(label)}
      isSelected={(frequency) => frequency === form.frequency}
      onSelect={(chosen) => {
        // A second tap clears the choice.
        const frequency = chosen === form.frequency ? null : chosen;
        onChange((newest) => ({ ...newest, frequency }));
      }}
    />
  </>
);
