import { StyleSheet } from 'react-native';
import { FormPage, type FormPageProps } from '@/ui/forms/FormPage';
import { StepProgressBar } from '@/ui/forms/progress';
import { SubText } from '@/ui/text/SubText';

export interface WizardStepProps extends FormPageProps {
  total: number;
  current: number;
  heading: string;
}

/** A page of the wizard with its progress. */
export const WizardStep = ({ total, current, heading, children, ...page }: WizardStepProps) => (
  <FormPage {...page} style={[styles.page, page.style]}>
    <StepProgressBar label={heading} total={total} current={current} />
    <SubText preset="headline" role="heading">
      {heading}
    </SubText>
    {children}
  </FormPage>
);

const styles = StyleSheet.create({ page: { flexGrow: 1 } });
