import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useUserInterfaceStyle } from '../../../core/theme';
import { radius, space } from '../../../ui/layout';
import { SubText } from '../../../ui/SubText';

export interface OperationStepViewProps {
  titleList: string[];
  /** From 0. */
  nowStep: number;
  style?: StyleProp<ViewStyle>;
}

/** How far a task of few steps has come. Steps to come keep their names back. */
export function OperationStepView({ titleList, nowStep, style }: OperationStepViewProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View style={[styles.row, style]}>
      {titleList.map((title, step) => {
        const isReached = step <= nowStep;
        return (
          <View key={title} aria-current={step === nowStep ? 'step' : undefined} style={styles.step}>
            <SubText preset="note" tone={step === nowStep ? 'accent' : 'quiet'}>
              {isReached ? title : ' '}
            </SubText>
            <View
              style={[styles.bar, { backgroundColor: isReached ? appColor.mainTheme : appColor.line_split }]}
            />
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: space.xs },
  step: { flex: 1, gap: space.s },
  bar: { height: 3, borderRadius: radius.round },
});
