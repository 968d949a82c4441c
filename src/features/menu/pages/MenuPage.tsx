import { i18nt } from '../../../core/i18n';
import { canOpen, navigateByRoot } from '../../../core/navigation';
import { Card } from '../../../ui/Card';
import { MenuCellView } from '../../../ui/cells';
import { PageView } from '../../../ui/PageView';
import { SubText } from '../../../ui/SubText';
import { SafeAreaTopView } from '../../../ui/safeArea';

export function MenuPage() {
  return (
    <PageView header={<SafeAreaTopView />}>
      <SubText preset="title" role="heading">
        {i18nt('menu')}
      </SubText>
      {canOpen('FamilyAccountPage') && (
        <Card isPadded={false}>
          <MenuCellView
            leftIcon="login-zhanghu"
            leftTitle={i18nt('account_home_title')}
            onPress={() => navigateByRoot('FamilyAccountPage')}
          />
        </Card>
      )}
    </PageView>
  );
}
