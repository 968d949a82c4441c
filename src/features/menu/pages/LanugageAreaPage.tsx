import { i18nt } from '../../../core/i18n';
import { ActionList } from '../../../ui/ActionList';
import { RowsCard } from '../../../ui/Card';
import { CoverModalView } from '../../../ui/CoverModalView';
import { MenuCellView } from '../../../ui/cells';
import { PageView } from '../../../ui/PageView';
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
