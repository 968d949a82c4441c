import { useMemo, useRef } from 'react';
import { EffectActions } from '../../../config/EffectActions';
import { HudUtil } from '../../../core/hud';
import { i18nt } from '../../../core/i18n';
import { returnTo, wayTo } from '../../../core/navigation/navigation';
import { useParams } from '../../../core/navigation/params';
import type { ServerPhysicalLayout } from '../../../domain/device/layout/answers';
import { readUnfinishedSave, type UnfinishedSave } from '../../../domain/device/layout/saving';
import type { HouseId } from '../../../domain/house/model/records';
import { useAsk } from '../../../store/hooks';
import { SystemLayoutEditType } from '../editor/editTypes';
import { assembleGeneratedPlan } from './generatedPlan';

declare module '../../../core/navigation/params' {
  interface RouteParams {
    SystemLayoutPreviewByPic: {
      plantId: HouseId;
      /** What the service made of the drawings. */
      layout: ServerPhysicalLayout;
      /** Where people find the plan once it is saved. */
      backTo?: AnyRoute;
    };
  }
}

type Version = Pick<ServerPhysicalLayout, 'id' | 'lastModifiedDate'>;

export function useSystemLayoutPreviewByPic() {
  const { plantId, layout, backTo = 'SystemLayoutPage' } = useParams('SystemLayoutPreviewByPic');
  const ask = useAsk(plantId);
  const physicalPanelList = useMemo(
    () => ({ data: assembleGeneratedPlan(layout), needReset: true }),
    [layout],
  );
  /** How far a save came that failed: the next one goes on from there. */
  const unfinished = useRef<{ version: Version; progress?: UnfinishedSave }>(undefined);

  /** The stored plan that the new one replaces; null unless people want that. */
  async function findReplaced(): Promise<Version | null> {
    const stored = await ask(EffectActions.REQUEST_PLANT_SYSTEM_LAYOUT_PHYSICAL, {
      plantId,
      isShowLoading: true,
    });
    if (!stored) return null;
    if (!stored.isSuccess) {
      await HudUtil.tell({ title: i18nt('notice_please'), message: i18nt('own_layout_not_checked') });
      return null;
    }
    const question = { message: i18nt('system_layout_exist_and_cover'), confirmText: i18nt('sure') };
    if (stored.data.id > 0 && !(await HudUtil.ask(question))) return null;
    return layout.id > 0 ? layout : stored.data;
  }

  async function confirm(): Promise<void> {
    const version = unfinished.current?.version ?? (await findReplaced());
    if (!version) return;
    const answer = await ask(EffectActions.REQUEST_SYSTEM_LAYOUT_DATA_SAVE, {
      plantId,
      sysLayoutId: version.id,
      sysLayoutLastModifiedDate: version.lastModifiedDate,
      physicalList: physicalPanelList.data,
      electricalList: [],
      progress: unfinished.current?.progress,
    });
    if (!answer) return;
    if (answer.isSuccess) return returnTo(backTo);
    const progress = readUnfinishedSave(answer);
    const isPlanStored = progress !== undefined && progress.failedStep !== 'PLAN';
    unfinished.current = isPlanStored ? { version, progress } : undefined;
    const message = i18nt(isPlanStored ? 'own_layout_wiring_not_saved' : 'own_layout_not_saved');
    if (await HudUtil.ask({ title: i18nt('notice_please'), message, confirmText: i18nt('retry') }))
      await confirm();
  }

  return {
    physicalPanelList,
    confirm,
    bind: wayTo('SystemLayoutEditPage', {
      plantId,
      physicalData: physicalPanelList.data,
      electricalData: [],
      editType: SystemLayoutEditType.PREVIEW,
    }),
  };
}
