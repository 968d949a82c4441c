import { i18nt } from '@/core/i18n';
import { SectionTextInput } from '@/ui/forms/SectionTextInput';
import { PlaceFields } from '../location/PlaceFields';
import { useAddHousePage } from './useAddHousePage';
import { WizardStep } from './WizardStep';

export function AddHousePage() {
  const { isFromRegister, addLater, total, name, place, goOn } = useAddHousePage();
  return (
    <WizardStep
      total={total}
      current={1}
      heading={i18nt(isFromRegister ? 'ah_c_t_h_i_r' : 'ah_c_t_h_i')}
      submitText={i18nt('ad_add')}
      onSubmit={goOn}
      aside={isFromRegister ? { text: i18nt('ad_add_later'), onPress: addLater } : undefined}
    >
      <SectionTextInput title={i18nt('ah_home_name')} placeholder={i18nt('ah_c_a_n_f_t')} {...name} />
      <PlaceFields {...place} />
    </WizardStep>
  );
}
