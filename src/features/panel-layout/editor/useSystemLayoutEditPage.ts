import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { EventNameType } from '@/config/EventNameType';
import { addFirebaseLogEvent } from '@/core/analytics';
import { HudUtil } from '@/core/hud';
import { i18nt, type TextKey } from '@/core/i18n';
import { changeParams, navigateByRoot, returnTo } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { useResult } from '@/core/navigation/results';
import { useOnShow } from '@/core/useOnShow';
import type { HouseId } from '@/domain/house/model/records';
import { layoutColors } from '@/domain/panel-layout/assembly';
import { isMovable } from '@/domain/panel-layout/canvas/gestures';
import type { PhysicalLayoutController } from '@/domain/panel-layout/canvas/PhysicalLayout';
import {
  type PanelTypeKey,
  PhysicalPanelType,
  type SystemLayoutCell,
  SystemLayoutCellStatus,
  type SystemLayoutLine,
  type SystemLayoutPanel,
} from '@/domain/panel-layout/model';
import { recallPlan } from '@/domain/panel-layout/saving';
import { useLeaveGuard } from '@/ui/leaving/useLeaveGuard';
import { type Choice, describeDeletion, isOneModule } from './deletion';
import type { EditorToolbarProps } from './EditorToolbar';
import { SystemLayoutEditType } from './editTypes';
import { usePlanSaving } from './usePlanSaving';
import { usePlanToEdit } from './usePlanToEdit';

declare module '@/core/navigation/params' {
  interface RouteParams {
    SystemLayoutEditPage: {
      plantId: HouseId;
      /** A plan to start with that is not stored yet. Only used if both are given. */
      physicalData?: SystemLayoutPanel[];
      electricalData?: SystemLayoutLine[];
      editType?: SystemLayoutEditType;
    };
  }
}

const { BLANK, PLACED_DEVICE } = SystemLayoutCellStatus;
const { BOUND, UNBOUND } = layoutColors;

/** Type of device for each kind of group. */
const DEVICES = {
  MODULE: 'PV_MODULE',
  MICRO_INVERTER: 'MICRO_INVERTER',
  INVERTER: 'INVERTER',
  UNKNOWN: 'OTHER_TYPE',
} as const satisfies Record<PanelTypeKey, string>;

/** Returns the selection after a change, without deleted items. */
function renewChoice({ panel, cell, lineId }: Choice, canvas: PhysicalLayoutController): Choice {
  const found = canvas.getPhysicalDataSet().find(({ panelId }) => panelId === panel?.panelId);
  return {
    panel: found,
    cell: found?.cellList.find(({ cellId }) => cellId === cell?.cellId),
    lineId: canvas.getElectricalDataSet().find((line) => line.lineId === lineId)?.lineId,
  };
}

const confirm = (question: TextKey, { isDanger = true, details = [] as string[] } = {}) =>
  HudUtil.ask({
    title: i18nt('tips'),
    message: [i18nt(question), ...details].join('\n'),
    confirmText: i18nt('sure'),
    isDanger,
  });
const askToDiscard = async (leave: () => void) => {
  if (await confirm('system_layout_keep_tips')) leave();
};

export function useSystemLayoutEditPage() {
  const params = useParams('SystemLayoutEditPage');
  const { plantId, physicalData, electricalData } = params;
  const isPreview = params.editType === SystemLayoutEditType.PREVIEW;
  const generated =
    physicalData && electricalData ? { panelList: physicalData, lineList: electricalData } : null;
  const { plan, pageState, isWaiting, retry, show } = usePlanToEdit(plantId, generated);
  const { save, isSaving, failedStep } = usePlanSaving(plantId);
  const canvas = useRef<PhysicalLayoutController>(null);
  const [choice, setChoice] = useState<Choice>({});
  const latestChoice = useRef(choice);
  latestChoice.current = choice;
  const [isWiring, setWiring] = useState(false);
  /** Another object after each change. */
  const [change, setChange] = useState<object | null>(null);
  const { panel, cell, lineId } = choice;
  /** A generated plan is not stored yet. */
  const [isNew, setNew] = useState(Boolean(generated?.panelList.length));
  useOnShow(
    useCallback(() => {
      // The page before has sent it, and the end came late.
      if (plan && recallPlan(plan).isStored) setNew(false);
    }, [plan]),
  );
  const isSaved = useRef(false);
  // The page below a preview still has the generated plan, so only changes can be lost.
  useLeaveGuard(change ?? (isNew && !isPreview && plan), (leave) =>
    isSaved.current ? leave() : askToDiscard(leave),
  );

  const clearChoice = () => {
    canvas.current?.clearSelectedState();
    setChoice({});
  };

  const firstPanelId = isPreview ? generated?.panelList[0]?.panelId : undefined;
  useEffect(() => {
    if (firstPanelId !== undefined) canvas.current?.selectDevicePanel({ panelId: firstPanelId });
  }, [firstPanelId]);

  // ---- Devices ----

  function chooseDevice({ panelType }: SystemLayoutPanel) {
    addFirebaseLogEvent(EventNameType.LAYOUT_BIND_BTN);
    const cells = canvas.current?.getPhysicalDataSet().flatMap(({ cellList }) => cellList) ?? [];
    navigateByRoot('SystemLayoutBindDevicePage', {
      plantId,
      deviceType: DEVICES[panelType],
      selectedList: cells.flatMap(({ deviceId }) => (deviceId == null ? [] : String(deviceId))),
      isIgnoreSelectedDevice: isPreview,
    });
  }
  useResult('boundDevice', ({ deviceSN, ...device }) => {
    if (!panel || !cell) return;
    const place = { deviceType: panel.panelType, panelId: panel.panelId, cellId: cell.cellId };
    canvas.current?.bindDevice({ ...device, ...place, deviceSn: deviceSN, color: BOUND });
  });

  async function unbind() {
    addFirebaseLogEvent(EventNameType.LAYOUT_UNBIND1_BTN);
    if (!panel || !cell || !(await confirm('system_layout_unbind_tips'))) return;
    canvas.current?.unbindDevice({ panelId: panel.panelId, cellId: cell.cellId, color: UNBOUND });
  }

  // ---- Groups and places ----

  /** Turns a gap into a place for a module. A preview does not ask, since the drawing has missed one there. */
  async function fillGap(group: SystemLayoutPanel, { cellId }: SystemLayoutCell) {
    const { panelId } = group;
    if (isPreview || (await confirm('system_layout_add_component_tips', { isDanger: false }))) {
      const isAdded = canvas.current?.addComponent({ panelId, cellId, color: UNBOUND });
      if (isAdded && isPreview) chooseDevice(group);
    } else canvas.current?.selectDevicePanel({ panelId });
  }

  function addInverter(deviceType: 'INVERTER' | 'MICRO_INVERTER') {
    canvas.current?.addDevicePanel({ deviceType, color: UNBOUND });
  }
  useResult('moduleGroup', ({ groupId, azimuth, dig, ...config }) => {
    if (groupId !== undefined) {
      canvas.current?.updateComponentGroupConfig({ panelId: groupId, azimuth, dig });
      return;
    }
    canvas.current?.addDevicePanel({
      deviceType: PhysicalPanelType.MODULE.key,
      rowCount: config.row,
      columnCount: config.column,
      installationDirection: config.installDirection,
      azimuth,
      dig,
      color: UNBOUND,
    });
  });

  function editGroup(group: SystemLayoutPanel) {
    addFirebaseLogEvent(EventNameType.LAYOUT_EDIT_BTN);
    navigateByRoot('SystemLayoutEditModulePage', {
      id: group.panelId,
      dipAngle: group.dig,
      azimuth: group.azimuth,
      direction: group.installationDirection,
    });
  }

  /** Deletes the smallest selected item. */
  async function remove() {
    addFirebaseLogEvent(EventNameType.LAYOUT_DELET_BTN);
    const details = describeDeletion(choice, canvas.current?.getElectricalDataSet() ?? []);
    if (!(await confirm('system_layout_delete_tips', { details }))) return;
    if (lineId !== undefined) canvas.current?.deleteElectricalLine({ lineId });
    if (!panel) return;
    const { panelId } = panel;
    if (!cell || !isOneModule(choice)) canvas.current?.deletePanelGroup({ panelId });
    else if (canvas.current?.deleteComponent({ panelId, cellId: cell.cellId }))
      canvas.current.selectDevicePanel({ panelId });
  }

  function switchWiring() {
    addFirebaseLogEvent(EventNameType.LAYOUT_CONNECT_BTN);
    clearChoice();
    setWiring(!isWiring);
  }

  // ---- The whole plan ----

  async function saveAll() {
    if (!canvas.current || !plan) return;
    const { getPhysicalDataSet, getElectricalDataSet } = canvas.current;
    const panelList = getPhysicalDataSet();
    const lineList = getElectricalDataSet();
    // People who stopped waiting may have continued drawing. Those changes are still unsaved.
    const isStored = () => getPhysicalDataSet() === panelList && getElectricalDataSet() === lineList;
    // People may return there without waiting, and must not store the former plan again.
    if (isPreview) changeParams('SystemLayoutPreviewByPic', { saved: panelList });
    const answer = await save(
      { panelList, lineList },
      {
        loaded: plan,
        onStored() {
          setNew(false);
          if (isStored()) setChange(null);
        },
      },
    );
    if (!answer?.isSuccess) return;
    HudUtil.showToast(i18nt('system_layout_save_success'));
    if (!isStored()) return;
    if (isPreview) {
      isSaved.current = true;
      returnTo('SystemLayoutPage');
      return;
    }
    // Those who have selected something since are about to change it.
    if (!answer.data || latestChoice.current !== choice) return;
    clearChoice();
    show(answer.data);
  }

  const isDevicePlace = !isWiring && cell && cell.cellStatus !== BLANK.key;
  const actions: EditorToolbarProps['actions'] = {
    edit:
      !isWiring && panel?.panelType === PhysicalPanelType.MODULE.key && !cell
        ? () => editGroup(panel)
        : undefined,
    delete: (isWiring ? lineId !== undefined : panel) ? remove : undefined,
    bind: isDevicePlace && panel ? () => chooseDevice(panel) : undefined,
    unbind: isDevicePlace && cell.cellStatus === PLACED_DEVICE.key ? unbind : undefined,
    line: switchWiring,
  };

  return {
    pageState,
    isWaiting,
    retry,
    isPreview,
    isWiring,
    actions,
    addInverter,
    canMove: !isWiring && !isPreview && panel !== undefined && isMovable(panel, cell?.cellId),
    canSave: (change !== null || isNew) && plan !== null && !isSaving,
    save: saveAll,
    failedStep,
    canvas: {
      ref: canvas,
      physicalPanelList: useMemo(() => ({ data: plan?.panelList ?? [], needReset: !plan?.isSaved }), [plan]),
      electricalList: plan?.lineList,
      electricalEnable: isWiring,
      hasFixedGroups: isPreview,
      onPanelDeviceSelectChanged(chosen: { panel: SystemLayoutPanel; cell?: SystemLayoutCell }) {
        setChoice(chosen);
        if (chosen.cell?.cellStatus === BLANK.key) void fillGap(chosen.panel, chosen.cell);
      },
      onElectricalLineSelectChanged: (chosen: { lineId?: number }) => setChoice(chosen),
      onBlankClicked: () => setChoice({}),
      askToRewire: () => confirm('own_layout_other_inverter', { isDanger: false }),
      askForSameString: () =>
        HudUtil.ask({
          title: i18nt('tips'),
          message: i18nt('own_layout_same_string'),
          confirmText: i18nt('add_house_answer_2_0'),
          cancelText: i18nt('add_house_answer_2_1'),
        }),
      onOptCallback() {
        setChange({});
        setChoice((known) => (canvas.current ? renewChoice(known, canvas.current) : known));
      },
    },
    showWhole: () => canvas.current?.reset(),
  };
}
