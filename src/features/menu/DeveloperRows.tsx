import type { RouteName } from '../../config/routes';
import { canOpen, navigateByRoot } from '../../core/navigation/navigation';
import { MenuCellView } from '../../ui/controls/cells';
import { RowsCard } from '../../ui/page/Card';

const TEST_DEVICE = { device: { deviceSn: '1234567890' } };

/** Not translated. */
const ROWS: { route: RouteName; title: string; params?: Record<string, unknown> }[] = [
  { route: 'OpChangePage', title: '显示测试页面', params: TEST_DEVICE },
  { route: 'DeveloperPage', title: '开发者页面' },
  { route: 'ApiLogListPage', title: '接口调用记录' },
];

/** For those who build and test the app. */
export const DeveloperRows = () => (
  <RowsCard>
    {ROWS.filter(({ route }) => canOpen(route)).map(({ route, title, params }) => (
      <MenuCellView key={route} leftTitle={title} onPress={() => navigateByRoot(route, params)} />
    ))}
  </RowsCard>
);
