import { i18nt } from '../../../core/i18n';
import { CommonHeaderView } from '../../../ui/CommonHeaderView';
import { PageView } from '../../../ui/PageView';
import { SectionTextInput } from '../views/SectionTextInput';
import { useChangeNamePage } from './useChangeNamePage';

export function ChangeNamePage() {
  const { title, label, save, input } = useChangeNamePage();
  return (
    <PageView header={<CommonHeaderView title={title} rightText={i18nt('save')} onRightPress={save} />}>
      <SectionTextInput title={label} autoFocus autoCorrect={false} onSubmitEditing={save} {...input} />
    </PageView>
  );
}
