import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import { SubmitButton } from '@/ui/controls/buttons';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { SheetCard } from '@/ui/overlays/SheetCard';
import { SubText } from '@/ui/text/SubText';
import type { ReportParameterEntry } from '../model';

interface ParameterPickerProps {
  /** Available values, with the current selection. */
  parameters: ReportParameterEntry[];
  /** Only called if the selection has changed. */
  onConfirm(parameters: ReportParameterEntry[]): void;
  onClose(): void;
  isFullScreen?: boolean;
}

/** Chooses the values of the chart. */
export function ParameterPicker({ parameters, onConfirm, onClose, isFullScreen }: ParameterPickerProps) {
  const { appColor } = useUserInterfaceStyle();
  const { height } = useWindowDimensions();
  const [picked, setPicked] = useState(parameters);
  const mark = (isSelected: (entry: ReportParameterEntry) => boolean | undefined) =>
    setPicked((list) => list.map((entry) => ({ ...entry, isSelected: isSelected(entry) ?? false })));
  const confirm = () => {
    onClose();
    if (picked !== parameters) onConfirm(picked);
  };
  return (
    <SheetCard title={i18nt('device_chart_param_1')} onClose={onClose} isFixed={isFullScreen}>
      <ScrollView style={{ maxHeight: height * 0.55 }} contentContainerStyle={styles.list}>
        {picked.map(({ key, title, isSelected }) => (
          <SubTouchableOpacity
            key={key}
            interval={0}
            role="checkbox"
            aria-checked={isSelected ?? false}
            onPress={() => mark((entry) => (entry.key === key ? !entry.isSelected : entry.isSelected))}
            style={[styles.row, { flexBasis: isFullScreen ? '45%' : '100%' }]}
          >
            <Icon
              name={isSelected ? 'checkon' : 'checkoff'}
              color={isSelected ? appColor.mainTheme : appColor.text_tips}
            />
            <SubText style={styles.title}>{i18nt(title)}</SubText>
          </SubTouchableOpacity>
        ))}
      </ScrollView>
      <View style={styles.buttons}>
        <SubmitButton
          preset="secondary"
          title={i18nt('report_to_default')}
          onPress={() => mark((entry) => entry.isDefaultSelected)}
          style={styles.button}
        />
        <SubmitButton title={i18nt('confirm')} onPress={confirm} style={styles.button} />
      </View>
    </SheetCard>
  );
}

const styles = StyleSheet.create({
  list: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.m },
  row: {
    minHeight: TOUCH_SIZE + space.xs,
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
  },
  title: { flex: 1 },
  buttons: { flexDirection: 'row', gap: space.m },
  button: { flex: 1 },
});
