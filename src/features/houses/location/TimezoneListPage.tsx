import { i18nt } from '../../../core/i18n';
import { SubmitButton } from '../../../ui/controls/buttons';
import { ChoiceList } from '../../../ui/controls/ChoiceList';
import { PageView } from '../../../ui/page/PageView';
import { useTimezoneListPage } from './useTimezoneListPage';

export function TimezoneListPage() {
  const { list, isHouse, canSave, save } = useTimezoneListPage();
  return (
    <PageView
      isScrolling={false}
      style={{ padding: 0 }}
      footer={isHouse && <SubmitButton title={i18nt('save')} enable={canSave} onPress={save} />}
    >
      <ChoiceList {...list} getName={({ displayName }) => displayName} />
    </PageView>
  );
}
