import { i18nt } from '../../../core/i18n';
import { SubmitButton } from '../../../ui/controls/buttons';
import { SectionTextInput } from '../../../ui/forms/SectionTextInput';
import { PageView } from '../../../ui/page/PageView';
import { useEditHouseNamePage } from './useEditHouseNamePage';

export function EditHouseNamePage() {
  const { input, canSave, save } = useEditHouseNamePage();
  return (
    <PageView footer={<SubmitButton title={i18nt('save')} enable={canSave} onPress={save} />}>
      <SectionTextInput title={i18nt('ah_home_name')} placeholder={i18nt('ah_c_a_n_f_t')} {...input} />
    </PageView>
  );
}
