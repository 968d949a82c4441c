import { DeviceType } from '@/domain/device/model/deviceTypes';
import { assemblePhysicalLayoutData } from '@/domain/panel-layout/assembly';
import { countIds, PhysicalMode, type SystemLayoutPanel } from '@/domain/panel-layout/model';
import type { ServerPhysicalLayout } from '@/domain/panel-layout/readPlan';

/** Gives all groups and places new ids, because none of them is stored yet. */
export function assembleGeneratedPlan(layout: ServerPhysicalLayout, start = Date.now()): SystemLayoutPanel[] {
  const nextId = countIds(start - 1);
  const withNewId = () => {
    const id = nextId();
    return { id, target: String(id) };
  };
  const groups = layout.deviceLayoutGroupInfoList.map((group) => ({
    ...group,
    // The labels are those of optimizers, but the plan shows modules.
    physicalLayoutItemInfoList: group.physicalLayoutItemInfoList.map((item) => ({
      ...item,
      deviceType: item.deviceType && DeviceType.PV_MODULE.key,
    })),
  }));
  return assemblePhysicalLayoutData(
    { ...layout, deviceLayoutGroupInfoList: groups },
    PhysicalMode.EDIT,
  ).panelList.map((panel) => {
    const { id: panelId, target } = withNewId();
    const cellList = panel.cellList.map((cell) => {
      const { id: cellId, target } = withNewId();
      return { ...cell, cellId, target };
    });
    return { ...panel, panelId, target, cellList };
  });
}
