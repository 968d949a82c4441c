/*
 * Opens the test page and resets the app's stored "seen" flags from a short menu. The test entry
 * hands the current navigation object to navigateByMerge, while the clearing entry stays on this
 * page.
 */
import { useNavigation } from '@react-navigation/native';
import { HudUtil } from '@/core/hud';
import { forgetSeen } from '@/core/localFlags';
import { navigateByMerge } from '@/core/navigation/navigation';
import { MenuCellView } from '@/ui/controls/cells';
import { RowsCard } from '@/ui/page/Card';
import { PageView } from '@/ui/page/PageView';

/** Menu for developers and testers. Not translated. */
export function DeveloperPage() {
  const navigation = useNavigation();
  const clear = async () => {
    // The toast waits for this promise, so a rejected clearing shows no success message.
    await forgetSeen();
    HudUtil.showToast('清除成功');
  };
  return (
    <PageView>
      <RowsCard>
        <MenuCellView leftTitle="Test" onPress={() => navigateByMerge(navigation, 'TestPage')} />
        <MenuCellView leftTitle="清空缓存" isShowArrow={false} onPress={clear} />
      </RowsCard>
    </PageView>
  );
}
