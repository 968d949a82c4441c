import { ChoiceList } from '@/ui/forms/ChoiceList';
import { PageView } from '@/ui/page/PageView';
import { useDataCenterList } from './useDataCenterList';

export function DataCenterListPage() {
  return (
    <PageView isScrolling={false} style={{ paddingHorizontal: 0, paddingBottom: 0 }}>
      <ChoiceList {...useDataCenterList()} getName={({ name }) => name} />
    </PageView>
  );
}
