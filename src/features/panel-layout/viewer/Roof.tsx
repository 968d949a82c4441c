import { memo, type Ref } from 'react';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import {
  type ElectricalLayoutController,
  RNElectricalLayout,
} from '@/domain/panel-layout/canvas/ElectricalLayout';
import {
  type PhysicalLayoutController,
  RenderMode,
  RNPhysicalLayout,
} from '@/domain/panel-layout/canvas/PhysicalLayout';
import type {
  SystemLayoutCell,
  SystemLayoutElectricGroup,
  SystemLayoutPanel,
} from '@/domain/panel-layout/model';
import { useAssets } from '@/ui/pictures/assets';
import { DefaultPageEmpty, DefaultPageError, DefaultPageLoading } from '@/ui/states/PageScaffoldView';

/** The viewer only uses what both canvases offer. */
export type RoofController = PhysicalLayoutController & ElectricalLayoutController;

interface RoofProps {
  ref?: Ref<RoofController>;
  physical: { data: SystemLayoutPanel[]; needReset: boolean };
  electric: { data: SystemLayoutElectricGroup[]; needReset: boolean };
  /** Null while the physical plan is shown. */
  wiring: SystemLayoutElectricGroup[] | 'loading' | 'failed' | null;
  onReload(): void;
  onDevicePress(cell: SystemLayoutCell): void;
  onBlankClicked(): void;
  covered: number;
}

/** The plan or its wiring. Memoised, because the time slider re-renders the page with every move. */
export const Roof = memo(function Roof({
  ref,
  physical,
  electric,
  wiring,
  onReload,
  onDevicePress,
  ...rest
}: RoofProps) {
  const { appColor } = useUserInterfaceStyle();
  const { plantListEmpyt } = useAssets();
  const canvas = {
    ...rest,
    bgColor: appColor.systemLayoutBgColor,
    onPanelDeviceSelectChanged: ({ cell }: { cell?: SystemLayoutCell }) => {
      if (cell) onDevicePress(cell);
    },
  };
  if (wiring === 'loading') return <DefaultPageLoading />;
  if (wiring === 'failed') return <DefaultPageError onRefresh={onReload} />;
  if (wiring?.length === 0)
    return <DefaultPageEmpty image={plantListEmpyt} tips={i18nt('own_layout_no_wiring')} />;
  return wiring ? (
    <RNElectricalLayout {...canvas} ref={ref} electricPanelList={electric} />
  ) : (
    <RNPhysicalLayout {...canvas} ref={ref} renderMode={RenderMode.NORMAL} physicalPanelList={physical} />
  );
});
