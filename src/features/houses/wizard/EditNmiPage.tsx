import { StyleSheet } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import { parseDateComponent } from '@/core/values/dates';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { DatePickerModalView } from '@/ui/dates/DatePickerModalView';
import { ExplainButton } from '@/ui/forms/ExplainButton';
import { Field } from '@/ui/forms/Field';
import { FormPage } from '@/ui/forms/FormPage';
import { SectionTextInput } from '@/ui/forms/SectionTextInput';
import { SelectField } from '@/ui/forms/SelectField';
import { SubText } from '@/ui/text/SubText';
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
        besideTitle={<ExplainButton title={i18nt('nmi_1')} text={i18nt('nmi_22')} onPress={page.countNmi} />}
        placeholder={i18nt('nmi_2')}
        autoCapitalize="characters"
        autoCorrect={false}
        {...page.nmi}
      />
      <CapacityInput title={i18nt('nmi_3')} placeholder={i18nt('nmi_4')} {...page.capacity} />
      <SelectField
        title={i18nt('nmi_5')}
        besideTitle={<ExplainButton title={i18nt('nmi_5')} text={i18nt('nmi_23')} onPress={page.countDate} />}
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

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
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
