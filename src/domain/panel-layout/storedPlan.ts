import type { DeviceId } from '@/domain/device/model/records';
import type { ReadHooks } from '@/store/effects';
import { getSystemLayoutElectricDevice, getSystemLayoutPhysicalDevice } from './api';
import { assembleElectrialConnectionData, assemblePhysicalLayoutData } from './assembly';
import { cutLooseWires } from './canvas/editing';
import { PhysicalMode, type Plan } from './model';
import type { ServerPhysicalLayout } from './readPlan';

/** A plan that the service has, ready to be edited. */
export interface StoredPlan extends Plan {
  layout: ServerPhysicalLayout;
}

/** Returns null unless all of it was loaded: saving half a plan would delete the other half. */
export async function readStoredPlan(asked: { plantId: DeviceId } & ReadHooks): Promise<StoredPlan | null> {
  const [places, wiring] = await Promise.all([
    getSystemLayoutPhysicalDevice(asked),
    getSystemLayoutElectricDevice(asked),
  ]);
  if (!places.isSuccess || !wiring.isSuccess) return null;
  const { panelList } = assemblePhysicalLayoutData(places.data, PhysicalMode.EDIT);
  const lineList = assembleElectrialConnectionData(wiring.data);
  return { ...cutLooseWires({ panelList, lineList }), layout: places.data };
}
