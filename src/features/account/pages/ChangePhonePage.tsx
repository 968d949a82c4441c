import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { i18nt } from '../../../core/i18n';
import { useAppSelector } from '../../../store/hooks';
import type { ListPickerHandle } from '../../../ui/ListPickerModalView';
import type { PhoneArea } from '../../common/model';
import { findPhoneAreaInfo, useBaseConfig } from '../../common/useBaseConfig';
import { useChangeContact } from '../useChangeContact';
import { ChangeContactView } from '../views/ChangeContactView';
import { PhoneAreaCodePickerModalView } from '../views/PhoneAreaCodePickerModalView';
import { PhoneAreaView } from '../views/PhoneAreaView';

export function ChangePhonePage() {
  const { phoneAreaCodeList, getPhoneAreaCodeList } = useBaseConfig();
  const country = useAppSelector(({ dataCenter }) => dataCenter.userArea?.code);
  const [chosen, setChosen] = useState<PhoneArea | null>(null);
  const phoneArea = chosen ?? findPhoneAreaInfo(phoneAreaCodeList, country);
  const picker = useRef<ListPickerHandle>(null);

  const openPicker = () => {
    Keyboard.dismiss();
    if (phoneAreaCodeList.length > 0) picker.current?.showPicker();
    else getPhoneAreaCodeList();
  };

  return (
    <ChangeContactView
      page={useChangeContact(false, phoneArea)}
      hint={i18nt('account_text38')}
      title={i18nt('account_text12')}
      placeholder={i18nt('register_account_3')}
      inputMode="tel"
      autoComplete="tel-national"
      LeftComponent={<PhoneAreaView area={phoneArea} onPress={openPicker} />}
    >
      <PhoneAreaCodePickerModalView
        ref={picker}
        areaCodes={phoneAreaCodeList}
        selectedAreaCode={phoneArea}
        onAreaCodePress={setChosen}
      />
    </ChangeContactView>
  );
}
