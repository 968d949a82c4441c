import { i18nt } from '@/core/i18n';
import { SubmitButton } from '@/ui/controls/buttons';
import { SectionTextInput } from '@/ui/forms/SectionTextInput';
import { PageView } from '@/ui/page/PageView';
import { SubText } from '@/ui/text/SubText';
import { useExportUserInfoPage } from './useExportUserInfoPage';

export function ExportUserInfoPage() {
  const { input, isEnabled, send } = useExportUserInfoPage();
  return (
    <PageView footer={<SubmitButton title={i18nt('sure')} enable={isEnabled} onPress={send} />}>
      <SectionTextInput
        title={i18nt('account_text26')}
        placeholder={i18nt('account_text27')}
        inputMode="email"
        autoComplete="email"
        autoCapitalize="none"
        autoCorrect={false}
        maxLength={undefined}
        {...input}
      />
      <SubText preset="note">{i18nt('account_text30')}</SubText>
    </PageView>
  );
}
