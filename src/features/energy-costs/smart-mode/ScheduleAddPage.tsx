import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { navigateByRoot } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { useResult } from '@/core/navigation/results';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { MenuCellView } from '@/ui/controls/cells';
import { OptionBoxes } from '@/ui/controls/OptionBoxes';
import { Switcher } from '@/ui/controls/Switcher';
import { FormPage } from '@/ui/forms/FormPage';
import { Icon } from '@/ui/icons/Icon';
import { Card, SectionTitle } from '@/ui/page/Card';
import { SubText } from '@/ui/text/SubText';
import { showDemoNotice } from '../showDemoNotice';
import { getDevices, parseTimer, type Schedule, type Timer, toggleAction } from './schedule';

declare module '@/core/navigation/params' {
  interface RouteParams {
    /** Without a schedule the page creates a new one. */
    ScheduleAddPage: { schedule?: Schedule; pageTitle?: string };
  }
}

/** Edits a schedule: at a certain time, a device does something. */
export function ScheduleAddPage() {
  const { schedule, pageTitle } = useParams('ScheduleAddPage');
  const { appColor } = useUserInterfaceStyle();
  const navigation = useNavigation();
  const [timer, setTimer] = useState<Timer>({
    repeatMode: schedule?.repeatMode,
    timestamp: schedule?.timestamp,
  });
  const [devices, setDevices] = useState(() => getDevices(schedule));
  const [isEnabled, setEnabled] = useState(schedule?.scheduleEnable ?? false);
  useResult('timer', setTimer);
  useLayoutEffect(() => {
    if (pageTitle) navigation.setOptions({ title: pageTitle });
  }, [navigation, pageTitle]);

  return (
    <FormPage onSubmit={showDemoNotice} onDelete={schedule && showDemoNotice} style={styles.page}>
      <SectionTitle>{i18nt('add_schedule_2')}</SectionTitle>
      <Card isPadded={false}>
        <MenuCellView
          leftIcon="Schedule1"
          leftTitle={i18nt('add_schedule_4')}
          rightValue={parseTimer(timer) ?? AppConfig.NO_DATA_SHOW}
          onPress={() => navigateByRoot('ScheduleTimePickerPage', timer)}
        />
      </Card>
      <SectionTitle>{i18nt('add_schedule_3')}</SectionTitle>
      {devices.map(({ key, name, iconName, optionList, selectedOption }) => (
        <Card key={key} style={styles.device}>
          <View style={styles.name}>
            <Icon name={iconName} color={appColor.mainTheme} />
            <SubText preset="headline">{i18nt(name)}</SubText>
          </View>
          <OptionBoxes
            label={i18nt(name)}
            options={optionList.map((action) => ({ value: action, title: i18nt(action.title) }))}
            isSelected={(action) => action.key === selectedOption?.key}
            onSelect={(action) => setDevices((known) => toggleAction(known, key, action))}
          />
        </Card>
      ))}
      {schedule && (
        <Card isPadded={false}>
          <MenuCellView
            leftTitle={i18nt('add_schedule_5')}
            rightView={
              <Switcher
                label={i18nt('add_schedule_5')}
                on={isEnabled}
                onPress={() => setEnabled(!isEnabled)}
              />
            }
          />
        </Card>
      )}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  page: { gap: space.m },
  device: { gap: space.m },
  name: { flexDirection: 'row', alignItems: 'center', gap: space.s },
});
