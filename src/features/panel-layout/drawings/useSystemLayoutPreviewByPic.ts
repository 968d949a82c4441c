import { useMemo } from 'react';
import { returnTo, wayTo } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import type { HouseId } from '@/domain/house/model/records';
import type { SystemLayoutPanel } from '@/domain/panel-layout/model';
import type { ServerPhysicalLayout } from '@/domain/panel-layout/readPlan';
import { SystemLayoutEditType } from '../editor/editTypes';
import { usePlanSaving } from '../editor/usePlanSaving';
import { assembleGeneratedPlan } from './generatedPlan';

declare module '@/core/navigation/params' {
  interface RouteParams {
    SystemLayoutPreviewByPic: {
      plantId: HouseId;
      /** Plan that the service has made from the drawings. */
      layout: ServerPhysicalLayout;
      /** What people have made of it since, and saved. */
      saved?: SystemLayoutPanel[];
      /** The screen to return to once the plan is saved. */
      backTo?: AnyRoute;
    };
  }
}

export function useSystemLayoutPreviewByPic() {
  const { plantId, layout, saved, backTo = 'SystemLayoutPage' } = useParams('SystemLayoutPreviewByPic');
  const physicalPanelList = useMemo(
    () => ({ data: saved ?? assembleGeneratedPlan(layout), needReset: true }),
    [layout, saved],
  );
  const { save, isSaving, failedStep } = usePlanSaving(plantId);
  return {
    physicalPanelList,
    isSaving,
    failedStep,
    async confirm() {
      const answer = await save({ panelList: physicalPanelList.data, lineList: [] });
      if (answer?.isSuccess) returnTo(backTo);
    },
    bind: wayTo('SystemLayoutEditPage', {
      plantId,
      physicalData: physicalPanelList.data,
      electricalData: [],
      editType: SystemLayoutEditType.PREVIEW,
    }),
  };
}
