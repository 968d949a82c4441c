import { i18nt } from '@/core/i18n';
import { SectionTextInput } from '@/ui/forms/SectionTextInput';
import { CommonHeaderView } from '@/ui/page/CommonHeaderView';
import { PageView } from '@/ui/page/PageView';
import { useChangeNamePage } from './useChangeNamePage';

export function ChangeNamePage() {
  const { title, label, save, input } = useChangeNamePage();
  return (
    <PageView header={<CommonHeaderView title={title} rightText={i18nt('save')} onRightPress={save} />}>
      <SectionTextInput title={label} autoFocus autoCorrect={false} onSubmitEditing={save} {...input} />
    </PageView>
  );
}
