import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { i18nt, type TextKey } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { QuestionOptionView } from './QuestionOptionView';
import { WizardStep, type WizardStepProps } from './WizardStep';

export interface QuestionStepProps<Answer> extends WizardStepProps {
  answers: Answer[];
  getPicture(answer: Answer): ImageSourcePropType;
  selected: Answer | null;
  onSelect(answer: Answer): void;
}

/** A question with its answers in two columns. */
export const QuestionStep = <Answer extends { key: string; title: TextKey }>({
  answers,
  getPicture,
  selected,
  onSelect,
  children,
  ...step
}: QuestionStepProps<Answer>) => (
  <WizardStep {...step}>
    <View role="radiogroup" aria-label={step.heading} style={styles.answers}>
      {answers.map((answer) => (
        <QuestionOptionView
          key={answer.key}
          image={getPicture(answer)}
          type={i18nt(answer.title)}
          isSelected={answer.key === selected?.key}
          onPress={() => onSelect(answer)}
        />
      ))}
    </View>
    {children}
  </WizardStep>
);

const styles = StyleSheet.create({ answers: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m } });
