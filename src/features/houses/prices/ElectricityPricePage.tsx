import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { FormPage } from '@/ui/forms/FormPage';
import { SectionTextInput } from '@/ui/forms/SectionTextInput';
import { SelectField } from '@/ui/forms/SelectField';
import { useElectricityPricePage } from './useElectricityPricePage';

/** Edits the house's revenue per kWh. */
export function ElectricityPricePage() {
  const { currencyName, openCurrencies, price, canSave, save } = useElectricityPricePage();
  return (
    <FormPage canSubmit={canSave} onSubmit={save}>
      <SelectField
        title={i18nt('elec_price_income_unit')}
        placeholder={AppConfig.NO_DATA_SHOW}
        value={currencyName}
        isLeadingOn
        onPress={openCurrencies}
      />
      <SectionTextInput
        title={i18nt('elec_price_income_num')}
        placeholder={i18nt('elec_price_input_placeholder')}
        inputMode="decimal"
        autoCorrect={false}
        {...price}
      />
    </FormPage>
  );
}
