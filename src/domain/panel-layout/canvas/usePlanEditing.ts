import { type RefObject, useRef, useState } from 'react';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { DOUBLE_TAP } from '@/ui/overlays/DoubleTapGuard';
import {
  type CellPlace,
  countIds,
  PhysicalPanelType,
  type Plan,
  type SystemLayoutCell,
  type SystemLayoutLine,
  type SystemLayoutPanel,
} from '../model';
import type { CameraControl } from './CameraControl';
import * as edit from './editing';
import { findPlace, getPanelBox, type Place, type Point } from './geometry';
import { chooseByTap, findMovable } from './gestures';
import type { Touches } from './useFingers';
import { findWire, layWires } from './wires';

/** Methods for changing the plan from the page. They return true if something has changed. */
export interface PhysicalLayoutController {
  /** Shows the whole plan. */
  reset(): void;
  clearSelectedState(): void;
  selectDevicePanel(asked: { panelId: number }): void;
  /** Adds a group in a free place and selects it. */
  addDevicePanel(asked: edit.NewPanel): void;
  updateComponentGroupConfig(asked: { panelId: number; azimuth: number; dig: number }): boolean;
  addComponent(asked: CellPlace & { color: string }): boolean;
  deleteComponent(asked: CellPlace): boolean;
  deletePanelGroup(asked: { panelId: number }): boolean;
  deleteElectricalLine(asked: { lineId: number }): boolean;
  bindDevice(asked: edit.Binding): boolean;
  unbindDevice(asked: CellPlace & { color: string }): boolean;
  getPhysicalDataSet(): SystemLayoutPanel[];
  getElectricalDataSet(): SystemLayoutLine[];
}

export interface PlanEvents {
  /** Called when a group, or a place in it, is selected. */
  onPanelDeviceSelectChanged?(event: { panel: SystemLayoutPanel; cell?: SystemLayoutCell }): void;
  /** `lineId` is missing if the user has tapped an inverter that is waiting for a string. */
  onElectricalLineSelectChanged?(event: { lineId?: number }): void;
  onBlankClicked?(): void;
  /** Called before a tap connects a string to another inverter than so far. */
  askToRewire?(): Promise<boolean>;
  /** Called if a free module could belong to the marked string as well as to the next one. */
  askForSameString?(): Promise<boolean>;
  /** Called after every change, by touch or by the controller. */
  onOptCallback?(event: { action: string }): void;
}

/** Starts above all ids on the plan. */
const countNewIds = ({ panelList, lineList }: Plan) =>
  countIds(
    Math.max(
      Date.now(),
      ...lineList.map(({ lineId }) => lineId),
      ...panelList.flatMap(({ panelId, cellList }) => [panelId, ...cellList.map(({ cellId }) => cellId)]),
    ),
  );

/** The canvas edits its own copy of the plan until the page passes another one. */
function useWorkingCopy(panelList: SystemLayoutPanel[], lineList: SystemLayoutLine[]) {
  const [source, setSource] = useState({ panelList, lineList });
  const [plan, setPlan] = useState<Plan>(source);
  const latest = useRef(plan);
  let shown = plan;
  if (source.panelList !== panelList || source.lineList !== lineList) {
    shown = { panelList, lineList };
    setSource(shown);
    setPlan(shown);
  }
  latest.current = shown;
  return {
    plan: shown,
    latest,
    change(next: Plan) {
      latest.current = next;
      setPlan(next);
    },
  };
}

/** A group that a finger carries, and the distance so far. */
export interface Carried {
  panelId: number;
  way: Point;
}

interface PlanEditing extends PlanEvents {
  panelList: SystemLayoutPanel[];
  lineList: SystemLayoutLine[];
  /** Touches edit groups, or with `isWiring` the wires. */
  isEditing: boolean;
  isWiring: boolean;
  /** Groups cannot be moved by touch. */
  hasFixedGroups: boolean;
  camera: RefObject<CameraControl | null>;
}

export function usePlanEditing({
  panelList,
  lineList,
  isEditing,
  isWiring,
  hasFixedGroups,
  camera,
  ...events
}: PlanEditing) {
  const { plan, latest, change } = useWorkingCopy(panelList, lineList);
  const [choice, setChoice] = useState<Partial<CellPlace>>({});
  const [wiring, setWiring] = useState<edit.Wiring>({});
  const [carried, setCarried] = useState<Carried | null>(null);
  /** People end strings by tapping an inverter. Before they have said so, such a tap may have been a slip. */
  const isEndedByInverter = useRef(false);

  const apply = (action: string, next: Plan | null): boolean => {
    if (!next || next === latest.current) return false;
    change(next);
    events.onOptCallback?.({ action });
    return true;
  };
  const choose = ({ panel, cell }: Place) => {
    setChoice({ panelId: panel.panelId, cellId: cell?.cellId });
    events.onPanelDeviceSelectChanged?.({ panel, cell });
  };
  const clear = () => {
    setChoice({});
    setWiring(({ given }) => ({ given }));
  };
  const find = (id?: number) => latest.current.panelList.find(({ panelId }) => panelId === id);

  const controller: PhysicalLayoutController = {
    reset: () => camera.current?.showWhole(),
    clearSelectedState: clear,
    selectDevicePanel({ panelId }) {
      const panel = find(panelId);
      if (panel) choose({ panel });
    },
    addDevicePanel(asked) {
      const near = camera.current?.center ?? { x: 0, y: 0 };
      apply('add', edit.addPanel(latest.current, asked, near, countNewIds(latest.current)));
      const panel = latest.current.panelList.at(-1)!;
      choose({
        panel,
        cell: asked.deviceType === PhysicalPanelType.MODULE.key ? undefined : panel.cellList[0],
      });
      camera.current?.reveal(getPanelBox(panel));
    },
    updateComponentGroupConfig: ({ panelId, azimuth, dig }) =>
      apply('turn', edit.turnPanel(latest.current, panelId, { azimuth, dig })),
    addComponent: (asked) => apply('addPlace', edit.addCell(latest.current, asked)),
    deleteComponent: (asked) => apply('deletePlace', edit.deleteCell(latest.current, asked)),
    deletePanelGroup({ panelId }) {
      const isDeleted = apply('delete', edit.deletePanel(latest.current, panelId));
      // An empty screen, or one with an inverter alone, would look as if the whole roof were gone.
      const { panelList } = latest.current;
      const roofs = panelList.filter(({ panelType }) => panelType === PhysicalPanelType.MODULE.key);
      if (isDeleted) camera.current?.revealNearest((roofs.length ? roofs : panelList).map(getPanelBox));
      return isDeleted;
    },
    deleteElectricalLine({ lineId }) {
      // Its inverter would look as if it waited for another string.
      setWiring({});
      return apply('disconnect', edit.deleteLine(latest.current, lineId));
    },
    bindDevice: (asked) => apply('bind', edit.bind(latest.current, asked)),
    unbindDevice: (asked) => apply('unbind', edit.unbind(latest.current, asked)),
    getPhysicalDataSet: () => latest.current.panelList,
    getElectricalDataSet: () => latest.current.lineList,
  };

  const tapEmpty = () => {
    clear();
    events.onBlankClicked?.();
  };

  async function tapWiring(place: Place | null, point: Point, reach: number) {
    const { panelList, lineList } = latest.current;
    const findByWire = () => {
      const tapped = findWire(layWires(panelList, lineList), point, reach);
      return lineList.find(({ lineId }) => lineId === tapped?.lineId);
    };
    const line = place?.cell ? edit.findLine(latest.current, place.cell) : findByWire();
    if (edit.isSlip(wiring, line)) return HudUtil.showToast(i18nt('system_layout_electrical_tips6'));
    // The second half of a double tap would select the string again, and the next one would join it.
    if (line && wiring.connectedAt && performance.now() - wiring.connectedAt < DOUBLE_TAP) return;
    if (edit.isRewired(wiring, line) && !(await events.askToRewire?.())) return;
    const isUnclear = place?.cell && !line && edit.isUnclear(wiring, place);
    const isEnded = Boolean(wiring.leader) && isEndedByInverter.current;
    const isNext = isUnclear && (isEnded || (await events.askForSameString?.()) === false);
    if (isNext && wiring.leader) isEndedByInverter.current = true;

    const before = latest.current;
    const next = place?.cell
      ? edit.wire(before, wiring, { ...place, cell: place.cell }, countNewIds(before), isNext)
      : line && edit.tapLine(before, wiring, line);
    if (!next) return tapEmpty();
    apply('connect', next.plan);
    setWiring({ given: wiring.given, ...next.wiring });
    events.onElectricalLineSelectChanged?.({ lineId: next.wiring.lineId });
  }

  const touches: Touches = {
    onTap(point, reach) {
      const place = findPlace(latest.current.panelList, point, reach);
      if (isEditing && isWiring) void tapWiring(place, point, reach);
      else if (isEditing) place ? choose(chooseByTap(choice, place)) : tapEmpty();
      else place?.cell?.deviceId != null ? choose(place) : tapEmpty();
    },
    onLift(point, reach) {
      if (!isEditing || isWiring || hasFixedGroups) return false;
      const panel = findMovable(latest.current.panelList, choice, point, reach);
      if (panel) setCarried({ panelId: panel.panelId, way: { x: 0, y: 0 } });
      return panel !== undefined;
    },
    onCarry: (way) => setCarried((known) => known && { ...known, way }),
    onDrop(way) {
      const panel = find(carried?.panelId);
      if (panel) {
        const to = { x: Math.round(panel.x + way.x), y: Math.round(panel.y + way.y) };
        apply('move', edit.movePanel(latest.current, panel.panelId, to));
        const moved = find(panel.panelId)!;
        // Another group was in the way, so this one may have landed off the screen.
        if (moved.x !== to.x || moved.y !== to.y) camera.current?.reveal(getPanelBox(moved));
      }
      setCarried(null);
    },
    onPutBack: () => setCarried(null),
  };
  return { plan, choice, wiring, carried, controller, touches };
}
