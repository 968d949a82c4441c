import { i18nt } from '../../../core/i18n';
import { SubmitButton } from '../../../ui/controls/buttons';
import { ChoiceList } from '../../../ui/controls/ChoiceList';
import { PageView } from '../../../ui/page/PageView';
import { RegionBreadCrumbsBar } from './RegionBreadCrumbsBar';
import { useRegionPickerPage } from './useRegionPickerPage';

export function RegionPickerPage() {
  const { chain, cutAfter, list, save } = useRegionPickerPage();
  return (
    <PageView
      isScrolling={false}
      style={{ padding: 0 }}
      footer={<SubmitButton title={i18nt('save')} onPress={save} />}
    >
      <RegionBreadCrumbsBar chain={chain} onPress={cutAfter} />
      <ChoiceList key={list.rows?.[0]?.id} {...list} getName={({ name }) => name} />
    </PageView>
  );
}
