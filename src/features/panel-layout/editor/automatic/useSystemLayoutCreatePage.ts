import { StackActions, useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import { EventNameType } from '@/config/EventNameType';
import { addFirebaseLogEvent } from '@/core/analytics';
import { returnTo } from '@/core/navigation/navigation';
import { type ParamsOf, useParams } from '@/core/navigation/params';
import type { HouseId } from '@/domain/house/model/records';
import { getDeviceRelationOfSystemLayout } from '@/domain/panel-layout/api';
import { silent } from '@/net/client';
import { failure, success } from '@/store/effects';
import { useAnswer } from '@/store/useAnswer';
import { PageState } from '@/ui/states/PageScaffoldView';
import { usePlanSaving } from '../usePlanSaving';
import { assembleSystemLayoutFormatData } from './assembleSystemLayoutFormatData';

declare module '@/core/navigation/params' {
  interface RouteParams {
    SystemLayoutCreatePage: { plantId: HouseId; backTo?: AnyRoute };
  }
}

async function createPlan(plantId: HouseId) {
  const devices = await getDeviceRelationOfSystemLayout({ systemId: plantId, ...silent });
  return devices.isSuccess ? success(assembleSystemLayoutFormatData(devices.data)) : failure();
}

const STATES = {
  loading: PageState.Loading,
  failed: PageState.Error,
  ready: PageState.Idle,
  stale: PageState.Idle,
} as const;

export function useSystemLayoutCreatePage() {
  const { plantId, backTo = 'SystemLayoutPage' } = useParams('SystemLayoutCreatePage');
  const navigation = useNavigation();
  const {
    data: plan,
    state,
    retry,
  } = useAnswer(String(plantId), () => createPlan(plantId), { isKept: true });
  const { save, isSaving, failedStep } = usePlanSaving(plantId);
  const panelList = plan?.panelList;

  return {
    pageState: panelList?.length === 0 ? PageState.Empty : STATES[state],
    retry,
    physicalPanelList: useMemo(() => ({ data: panelList ?? [], needReset: true }), [panelList]),
    electricalList: plan?.lineList,
    failedStep,
    isSaving,
    edit() {
      addFirebaseLogEvent(EventNameType.LAYOUT_EDIT1_BTN);
      const params: ParamsOf<'SystemLayoutEditPage'> = {
        plantId,
        physicalData: plan?.panelList,
        electricalData: plan?.lineList,
      };
      navigation.dispatch(StackActions.replace('SystemLayoutEditPage', params));
    },
    async finish() {
      const answer = plan && (await save(plan));
      if (answer?.isSuccess) returnTo(backTo);
    },
  };
}
