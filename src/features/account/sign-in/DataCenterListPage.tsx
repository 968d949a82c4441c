import { PageView } from '../../../ui/page/PageView';
import { CountryList } from '../contact/CountryList';
import { useDataCenterList } from './useDataCenterList';

export function DataCenterListPage() {
  return (
    <PageView isScrolling={false} style={{ paddingHorizontal: 0, paddingBottom: 0 }}>
      <CountryList {...useDataCenterList()} getName={({ name }) => name} />
    </PageView>
  );
}
