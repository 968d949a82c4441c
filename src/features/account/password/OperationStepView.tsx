import { StyleSheet, View } from 'react-native';
import { space } from '@/core/theme/layout';
import { StepProgressBar } from '@/ui/forms/progress';
import { SubText } from '@/ui/text/SubText';

export interface OperationStepViewProps {
  titleList: string[];
  /** Counted from 0. */
  nowStep: number;
}

/** Shows the steps of a short task. The names of later steps are hidden. */
export const OperationStepView = ({ titleList, nowStep }: OperationStepViewProps) => (
  <View style={styles.steps}>
    <View style={styles.titles}>
      {titleList.map((title, step) => (
        <SubText key={title} preset="note" tone={step === nowStep ? 'accent' : 'quiet'} style={styles.title}>
          {step <= nowStep ? title : ' '}
        </SubText>
      ))}
    </View>
    <StepProgressBar label={titleList[nowStep] ?? ''} total={titleList.length} current={nowStep + 1} />
  </View>
);

const styles = StyleSheet.create({
  steps: { gap: space.s },
  titles: { flexDirection: 'row', alignItems: 'flex-end', gap: space.xs },
  title: { flex: 1 },
});
