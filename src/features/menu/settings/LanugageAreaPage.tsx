import { i18nt } from '@/core/i18n';
import { MenuCellView } from '@/ui/controls/cells';
import { ActionList } from '@/ui/overlays/ActionList';
import { CoverModalView } from '@/ui/overlays/CoverModalView';
import { RowsCard } from '@/ui/page/Card';
import { PageView } from '@/ui/page/PageView';
import { useLanugageAreaPage } from './useLanugageAreaPage';

export function LanugageAreaPage() {
  const { areaName, languageName, isPicking, titles, selectedIndex, ...page } = useLanugageAreaPage();
  return (
    <PageView>
      <RowsCard>
        <MenuCellView
          leftTitle={i18nt('display_set_4')}
          rightValue={languageName}
          onPress={page.openPicker}
        />
        <MenuCellView
          leftTitle={i18nt('area_text_title')}
          rightValue={areaName}
          isShowArrow={false}
          onPress={page.explainArea}
        />
      </RowsCard>
      <CoverModalView visible={isPicking} onCancel={page.closePicker}>
        <ActionList
          titles={titles}
          selectedIndex={selectedIndex}
          onPick={page.pick}
          onCancel={page.closePicker}
        />
      </CoverModalView>
    </PageView>
  );
}
