import { StyleSheet } from 'react-native';
import { AppConfig } from '../../../config/AppConfig';
import { i18nt } from '../../../core/i18n';
import { useUserInterfaceStyle } from '../../../core/theme';
import { space, TOUCH_SIZE } from '../../../core/theme/layout';
import { parseDateComponent } from '../../../core/values/dates';
import { TouchableIconFont } from '../../../ui/controls/buttons';
import { SubTouchableOpacity } from '../../../ui/controls/SubTouchableOpacity';
import { DatePickerModalView } from '../../../ui/dates/DatePickerModalView';
import { Field } from '../../../ui/forms/Field';
import { FormPage } from '../../../ui/forms/FormPage';
import { SectionTextInput } from '../../../ui/forms/SectionTextInput';
import { SelectField } from '../../../ui/forms/SelectField';
import { SubText } from '../../../ui/text/SubText';
import { HouseMap } from '../location/HouseMap';
import { LongitudeLatitudeBar } from '../location/LongitudeLatitudeBar';
import { CapacityInput } from './CapacityInput';
import { useEditNmiPage } from './useEditNmiPage';
import { WizardStep } from './WizardStep';

export function EditNmiPage() {
  const page = useEditNmiPage();
  const form = { canSubmit: page.canGoOn, onSubmit: page.goOn };
  const fields = (
    <>
      <SectionTextInput
        title={i18nt('nmi_1')}
        besideTitle={<Question about={i18nt('nmi_1')} onPress={page.explainNmi} />}
        placeholder={i18nt('nmi_2')}
        autoCapitalize="characters"
        autoCorrect={false}
        {...page.nmi}
      />
      <CapacityInput title={i18nt('nmi_3')} placeholder={i18nt('nmi_4')} {...page.capacity} />
      <SelectField
        title={i18nt('nmi_5')}
        besideTitle={<Question about={i18nt('nmi_5')} onPress={page.explainDate} />}
        placeholder={AppConfig.NO_DATA_SHOW}
        value={page.productionDate && parseDateComponent(page.productionDate)}
        onPress={page.pickDate}
      />
      <Field
        title={i18nt('nmi_6')}
        besideTitle={
          <SubTouchableOpacity onPress={page.openMap} style={styles.modify}>
            <SubText preset="note" tone="accent">
              {i18nt('nmi_11')}
            </SubText>
          </SubTouchableOpacity>
        }
        style={styles.place}
      >
        <LongitudeLatitudeBar position={page.position} />
        {page.position && (
          <HouseMap position={page.position} isInChina={page.isInChina} onPress={page.openMap} />
        )}
      </Field>
      <DatePickerModalView {...page.datePicker} />
    </>
  );
  return page.isNew ? (
    <WizardStep {...form} total={5} current={2} heading={i18nt('nmi_0')} submitText={i18nt('next')}>
      {fields}
    </WizardStep>
  ) : (
    <FormPage {...form} style={styles.page}>
      {fields}
    </FormPage>
  );
}

/** As large as a finger, and no higher than the label that it stands behind. */
function Question({ about, onPress }: { about: string; onPress(): void }) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <TouchableIconFont
      name="Question"
      label={`${about}?`}
      size={16}
      color={appColor.text_supplementary}
      onPress={onPress}
      style={styles.question}
    />
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  question: { marginVertical: -space.m, marginLeft: -space.m },
  place: { flexGrow: 1, gap: space.s },
  modify: {
    minHeight: TOUCH_SIZE,
    minWidth: TOUCH_SIZE,
    marginVertical: -space.m,
    marginLeft: 'auto',
    justifyContent: 'center',
    alignItems: 'flex-end',
  },
});
