import { i18nt } from '@/core/i18n';
import { FormPage } from '@/ui/forms/FormPage';
import { SectionTextInput } from '@/ui/forms/SectionTextInput';
import { useEditHouseNamePage } from './useEditHouseNamePage';

export function EditHouseNamePage() {
  const { input, canSave, save } = useEditHouseNamePage();
  return (
    <FormPage canSubmit={canSave} onSubmit={save}>
      <SectionTextInput title={i18nt('ah_home_name')} placeholder={i18nt('ah_c_a_n_f_t')} {...input} />
    </FormPage>
  );
}
