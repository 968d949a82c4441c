import { i18nt } from '@/core/i18n';
import { useBaseConfig } from '@/domain/places/usePhoneAreas';
import { PhoneAreaPicker } from '../contact/PhoneAreaPicker';
import { usePhoneArea } from '../contact/usePhoneArea';
import { ChangeContactView } from './ChangeContactView';
import { useChangeContact } from './useChangeContact';

export function ChangePhonePage() {
  const { phoneAreaCodeList, getPhoneAreaCodeList } = useBaseConfig();
  const { phoneArea, choosePhoneArea } = usePhoneArea(phoneAreaCodeList);
  return (
    <ChangeContactView
      page={useChangeContact(false, phoneArea)}
      hint={i18nt('account_text38')}
      title={i18nt('account_text12')}
      placeholder={i18nt('register_account_3')}
      inputMode="tel"
      autoComplete="tel-national"
      LeftComponent={
        <PhoneAreaPicker
          areas={phoneAreaCodeList}
          area={phoneArea}
          onChange={choosePhoneArea}
          onMissing={getPhoneAreaCodeList}
        />
      }
    />
  );
}
