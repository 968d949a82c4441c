import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { i18nt, interpolate } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import type { DeviceChartParam } from '@/domain/device/charts/params';
import { SubmitButton } from '@/ui/controls/buttons';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { CoverModalView } from '@/ui/overlays/CoverModalView';
import { SheetCard } from '@/ui/overlays/SheetCard';
import { useAssets } from '@/ui/pictures/assets';
import { NoCardView } from '@/ui/states/NoCardView';
import { useAnnouncement } from '@/ui/text/announce';
import { SubText } from '@/ui/text/SubText';
import { PARAMETERS_MAX, toggleParameter } from './parameters';

interface PickerProps {
  /** The parameters on offer. */
  paramList: DeviceChartParam[];
  /** Ticked when the sheet opens. */
  selected: DeviceChartParam[];
  /** Gets at least one, in the order they were ticked. */
  onConfirmPress(selected: DeviceChartParam[]): void;
  onCancelPress(): void;
}

/** A sheet to pick the parameters of a device's history chart. */
export const DeviceParamPickerModalView = ({ visible, ...picker }: PickerProps & { visible: boolean }) => (
  <CoverModalView visible={visible} onCancel={picker.onCancelPress}>
    <Picker {...picker} />
  </CoverModalView>
);

const NOTICE_MS = 2000;

function Picker({ paramList, selected, onConfirmPress, onCancelPress }: PickerProps) {
  const { appColor } = useUserInterfaceStyle();
  const { height } = useWindowDimensions();
  const assets = useAssets();
  const [picked, setPicked] = useState(selected);
  const [notice, setNotice] = useState('');
  useAnnouncement(notice);
  useEffect(() => {
    const timer = notice ? setTimeout(setNotice, NOTICE_MS, '') : undefined;
    return () => clearTimeout(timer);
  }, [notice]);

  const press = (parameter: DeviceChartParam) => {
    const next = toggleParameter(picked, parameter);
    setNotice(next ? '' : interpolate(i18nt('device_chart_param_3'), PARAMETERS_MAX));
    if (next) setPicked(next);
  };
  const confirm = () => (picked.length ? onConfirmPress(picked) : setNotice(i18nt('device_chart_param_5')));

  return (
    <SheetCard title={i18nt('device_chart_param_1')} onClose={onCancelPress}>
      {notice !== '' && (
        <SubText preset="note" tone="danger" role="alert" style={styles.notice}>
          {notice}
        </SubText>
      )}
      <ScrollView style={{ maxHeight: height * 0.55 }}>
        {paramList.length === 0 && <NoCardView image={assets.no_card} tips={i18nt('device_chart_param_2')} />}
        {paramList.map((parameter) => {
          const isOn = picked.some(({ storageName }) => storageName === parameter.storageName);
          return (
            <SubTouchableOpacity
              key={parameter.storageName}
              interval={0}
              role="checkbox"
              aria-checked={isOn}
              onPress={() => press(parameter)}
              style={styles.row}
            >
              <Icon
                name={isOn ? 'checkon' : 'checkoff'}
                color={isOn ? appColor.mainTheme : appColor.text_tips}
              />
              <SubText style={styles.name}>{parameter.name}</SubText>
            </SubTouchableOpacity>
          );
        })}
      </ScrollView>
      <SubmitButton title={i18nt('confirm')} onPress={confirm} />
    </SheetCard>
  );
}

const styles = StyleSheet.create({
  notice: { textAlign: 'center' },
  row: { minHeight: TOUCH_SIZE, flexDirection: 'row', alignItems: 'center', gap: space.m },
  name: { flex: 1 },
});
