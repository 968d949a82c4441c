import { useState } from 'react';
import { i18nt } from '../../../core/i18n';
import { useDataCenter } from '../../../domain/account/session/useDataCenter';
import type { PhoneArea } from '../../../domain/places/model';
import { findPhoneAreaInfo, useBaseConfig } from '../../../domain/places/usePhoneAreas';
import { PhoneAreaPicker } from '../contact/PhoneAreaPicker';
import { ChangeContactView } from './ChangeContactView';
import { useChangeContact } from './useChangeContact';

export function ChangePhonePage() {
  const { phoneAreaCodeList, getPhoneAreaCodeList } = useBaseConfig();
  const { dcUserArea } = useDataCenter();
  const [chosen, setChosen] = useState<PhoneArea | null>(null);
  const phoneArea = chosen ?? findPhoneAreaInfo(phoneAreaCodeList, dcUserArea?.code);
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
          onChange={setChosen}
          onMissing={getPhoneAreaCodeList}
        />
      }
    />
  );
}
