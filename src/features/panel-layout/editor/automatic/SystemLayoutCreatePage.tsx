import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { DefaultPageEmpty, PageScaffoldView } from '@/ui/states/PageScaffoldView';
import { PlanPreview } from '../PlanPreview';
import { useSystemLayoutCreatePage } from './useSystemLayoutCreatePage';

/** A plan made by the app from the house's devices, to save as it is or to edit first. */
export function SystemLayoutCreatePage() {
  const { appColor } = useUserInterfaceStyle();
  const { pageState, retry, edit, finish, ...plan } = useSystemLayoutCreatePage();
  return (
    <PageScaffoldView
      pageState={pageState}
      onRefresh={retry}
      emptyView={<DefaultPageEmpty tips={i18nt('no_device')} onRefresh={retry} />}
      style={{ backgroundColor: appColor.systemLayoutBgColor }}
    >
      <PlanPreview
        {...plan}
        save={{ title: i18nt('complete'), onPress: finish }}
        other={{ title: i18nt('edit'), onPress: edit }}
      />
    </PageScaffoldView>
  );
}
