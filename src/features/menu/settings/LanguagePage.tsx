import { useState } from 'react';
import {
  changeLanguage,
  getCurrentLanguage,
  getIsFollowSystemLanguage,
  getSupportedLanguageList,
  i18nt,
  type LanguageCode,
} from '@/core/i18n';
import { restartApp } from '@/core/phone/restart';
import { tellFailure } from '@/store/finish';
import { SubmitButton } from '@/ui/controls/buttons';
import { ChoiceRows } from '@/ui/controls/ChoiceRows';
import { PageView } from '@/ui/page/PageView';
import { SafeAreaTopView } from '@/ui/page/safeArea';

/** Chooses the language, for people who are not signed in. */
export function LanguagePage() {
  const [selected, setSelected] = useState<LanguageCode | null>(
    getIsFollowSystemLanguage() ? null : getCurrentLanguage(),
  );
  const confirm = async () => {
    if (selected && !(await changeLanguage(selected))) return tellFailure('own_not_saved');
    await restartApp();
  };
  return (
    <PageView header={<SafeAreaTopView />} footer={<SubmitButton title={i18nt('sure')} onPress={confirm} />}>
      <ChoiceRows
        rows={getSupportedLanguageList()}
        getTitle={({ desc }) => desc}
        isSelected={({ code }) => code === selected}
        onSelect={({ code }) => setSelected(code)}
      />
    </PageView>
  );
}
