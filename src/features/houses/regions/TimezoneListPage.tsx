import { ChoiceList } from '@/ui/forms/ChoiceList';
import { FormPage } from '@/ui/forms/FormPage';
import { PageView } from '@/ui/page/PageView';
import { useTimezoneListPage } from './useTimezoneListPage';

export function TimezoneListPage() {
  const { list, isHouse, canSave, save } = useTimezoneListPage();
  const page = { isScrolling: false, style: { padding: 0 } };
  const zones = <ChoiceList {...list} getName={({ displayName }) => displayName} />;
  return isHouse ? (
    <FormPage {...page} canSubmit={canSave} onSubmit={save}>
      {zones}
    </FormPage>
  ) : (
    <PageView {...page}>{zones}</PageView>
  );
}
