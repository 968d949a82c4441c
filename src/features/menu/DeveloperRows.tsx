import { wayTo } from '@/core/navigation/navigation';
import { MenuCellView } from '@/ui/controls/cells';
import { RowsCard } from '@/ui/page/Card';

const TEST_DEVICE = { device: { deviceSn: '1234567890' } };

/** Menu entries for developers and testers. */
export function DeveloperRows() {
  // Not translated.
  const rows = [
    { title: '显示测试页面', open: wayTo('OpChangePage', TEST_DEVICE) },
    { title: '开发者页面', open: wayTo('DeveloperPage') },
    { title: '接口调用记录', open: wayTo('ApiLogListPage') },
  ];
  return (
    <RowsCard>
      {rows.map(({ title, open }) => (
        <MenuCellView key={title} leftTitle={title} onPress={open} />
      ))}
    </RowsCard>
  );
}
