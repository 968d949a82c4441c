import { i18nt } from '@/core/i18n';
import { CommonHeaderView } from '@/ui/page/CommonHeaderView';
import { PageView } from '@/ui/page/PageView';
import { PageScaffoldView, PageState } from '@/ui/states/PageScaffoldView';
import { SystemLayoutEditOptionsView } from './SystemLayoutEditOptionsView';
import { SystemLayoutMainView } from './SystemLayoutMainView';
import { useSystemLayoutPage } from './useSystemLayoutPage';

/** Panel layout of a house, or the ways to create one. */
export function SystemLayoutPage() {
  const { houseId, pageState, panelList, networking, reload } = useSystemLayoutPage();
  if (houseId !== null && pageState === PageState.Idle && panelList)
    return (
      <SystemLayoutMainView
        houseId={houseId}
        panelList={panelList}
        opCollectorList={networking.opCollectorList}
      />
    );
  return (
    <PageView header={<CommonHeaderView title={i18nt('home_more_system_layout')} />} isScrolling={false}>
      <PageScaffoldView pageState={pageState} onRefresh={reload}>
        <SystemLayoutEditOptionsView opCollectorList={networking.opCollectorList} />
      </PageScaffoldView>
    </PageView>
  );
}
