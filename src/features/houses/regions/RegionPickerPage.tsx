import { space } from '@/core/theme/layout';
import { ChoiceList } from '@/ui/forms/ChoiceList';
import { FormPage } from '@/ui/forms/FormPage';
import { RegionBreadCrumbsBar } from './RegionBreadCrumbsBar';
import { useRegionPickerPage } from './useRegionPickerPage';

export function RegionPickerPage() {
  const { chain, cutAfter, list, save } = useRegionPickerPage();
  return (
    <FormPage isScrolling={false} style={{ padding: 0, gap: space.m }} onSubmit={save}>
      <RegionBreadCrumbsBar chain={chain} onPress={cutAfter} />
      <ChoiceList key={list.rows?.[0]?.id} {...list} getName={({ name }) => name} />
    </FormPage>
  );
}
