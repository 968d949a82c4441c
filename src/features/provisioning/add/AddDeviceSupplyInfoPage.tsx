import { StackActions, useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { useParams } from '@/core/navigation/params';
import { space } from '@/core/theme/layout';
import { getTodayComponent, parseDateComponent } from '@/core/values/dates';
import { normalizeNumberSeparator, normalizePositiveNumber } from '@/core/values/numbers';
import { labelled } from '@/core/values/texts';
import type { SetUpDevice } from '@/domain/device/setup/model';
import { useAppSelector } from '@/store/hooks';
import { CheckBox } from '@/ui/controls/CheckBox';
import { type DatePickerHandle, DatePickerModalView } from '@/ui/dates/DatePickerModalView';
import { ExplainButton } from '@/ui/forms/ExplainButton';
import { FormPage } from '@/ui/forms/FormPage';
import { SectionTextInput } from '@/ui/forms/SectionTextInput';
import { SelectField } from '@/ui/forms/SelectField';
import { SubText } from '@/ui/text/SubText';

declare module '@/core/navigation/params' {
  interface RouteParams {
    AddDeviceSupplyInfoPage: SetUpDevice & { backTo?: AnyRoute };
  }
}

/** Asks for further details of a new device before its Wi-Fi is set up. */
export function AddDeviceSupplyInfoPage() {
  const { backTo, ...device } = useParams('AddDeviceSupplyInfoPage');
  const navigation = useNavigation();
  const dates = useRef<DatePickerHandle>(null);
  const [capacity, setCapacity] = useState('');
  const timezone = useAppSelector(({ house }) => house.info.timezone);
  const [date, setDate] = useState(() => getTodayComponent(timezone));
  const [isPermitted, setPermitted] = useState(false);

  function goOn(): void {
    if (!Number(normalizeNumberSeparator(capacity))) {
      HudUtil.showFault(i18nt('add_device_supply_info_4'));
      return;
    }
    const deviceInfo = { ...device, isFromAdd: true };
    navigation.dispatch(StackActions.replace('DeviceConfigWifiPage', { deviceInfo, backTo }));
  }

  const dateTitle = i18nt('add_device_supply_info_6');
  const permission = i18nt('add_device_supply_info_9');
  return (
    <>
      <FormPage submitText={i18nt('add_device_supply_info_10')} onSubmit={goOn}>
        <SubText preset="title" role="heading">
          {i18nt('add_device_supply_info_1')}
        </SubText>
        <SubText selectable>{labelled(i18nt('add_device_supply_info_2'), device.deviceSn)}</SubText>
        <SectionTextInput
          title={i18nt('add_device_supply_info_3')}
          value={capacity}
          onChangeText={(text) => setCapacity(normalizePositiveNumber(text))}
          placeholder={i18nt('add_device_supply_info_4')}
          inputMode="decimal"
          autoCorrect={false}
          RightComponent={
            <SubText preset="note" tone="quiet" style={styles.unit}>
              {i18nt('add_device_supply_info_5')}
            </SubText>
          }
        />
        <SelectField
          title={dateTitle}
          besideTitle={<ExplainButton title={dateTitle} text={i18nt('add_device_supply_info_8')} />}
          value={parseDateComponent(date)}
          onPress={() => dates.current?.showPicker({ date })}
        />
        <View style={styles.permission}>
          <CheckBox isChecked={isPermitted} label={permission} onPress={() => setPermitted(!isPermitted)} />
          <SubText preset="note" style={styles.sentence}>
            {permission}
          </SubText>
        </View>
        <SubText preset="caption">{i18nt('add_device_supply_info_11')}</SubText>
      </FormPage>
      <DatePickerModalView ref={dates} onConfirmPress={(picked) => 'year' in picked && setDate(picked)} />
    </>
  );
}

const styles = StyleSheet.create({
  unit: { paddingRight: space.s },
  permission: { flexDirection: 'row', alignItems: 'center' },
  sentence: { flex: 1 },
});
