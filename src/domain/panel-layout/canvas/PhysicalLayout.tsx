import { type ReactNode, type Ref, useImperativeHandle, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useUserInterfaceStyle } from '@/core/theme';
import type { SystemLayoutLine, SystemLayoutPanel } from '../model';
import type { CameraControl } from './CameraControl';
import { showAll, showForFingers } from './camera';
import { findFirstPlace } from './geometry';
import { PlanCanvas } from './PlanCanvas';
import { type PhysicalLayoutController, type PlanEvents, usePlanEditing } from './usePlanEditing';
import { layWires } from './wires';

export type { PhysicalLayoutController } from './usePlanEditing';

/** Whether touches move the view or edit the plan. */
export const RenderMode = { NORMAL: 'normal', EDIT: 'edit' } as const;
export type RenderMode = (typeof RenderMode)[keyof typeof RenderMode];

export interface PhysicalLayoutProps extends PlanEvents {
  ref?: Ref<PhysicalLayoutController>;
  renderMode: RenderMode;
  /**
   * A new list replaces the plan and discards all edits, so pass the same one until another plan is loaded.
   * `needReset` also returns to the starting view; otherwise zoom and position stay.
   */
  physicalPanelList: { data: SystemLayoutPanel[]; needReset: boolean };
  /** A new list replaces the plan as well. */
  electricalList?: SystemLayoutLine[];
  /** Shows the wires. In the editor, taps then draw and select wires instead of groups. */
  electricalEnable?: boolean;
  /** Allows changes to the places of a group, but not moving it. */
  hasFixedGroups?: boolean;
  /** Height of a card over the lower edge; the selection is kept above it. */
  covered?: number;
  bgColor?: string;
  /** Shown while the plan is empty. */
  emptyView?: ReactNode;
}

const NO_LINES: SystemLayoutLine[] = [];

/** Shows the roof: groups of modules, inverters and optionally the wires between them. */
export function RNPhysicalLayout({
  ref,
  renderMode,
  physicalPanelList,
  electricalList = NO_LINES,
  electricalEnable = false,
  hasFixedGroups = false,
  covered,
  bgColor,
  emptyView,
  ...events
}: PhysicalLayoutProps) {
  const { appColor } = useUserInterfaceStyle();
  const camera = useRef<CameraControl>(null);
  const isEditing = renderMode === RenderMode.EDIT;
  const { plan, choice, wiring, carried, controller, touches } = usePlanEditing({
    panelList: physicalPanelList.data,
    lineList: electricalList,
    isEditing,
    isWiring: electricalEnable,
    hasFixedGroups,
    camera,
    ...events,
  });
  useImperativeHandle(ref, () => controller);

  const resetKey = useRef<unknown>(null);
  if (physicalPanelList.needReset) resetKey.current = physicalPanelList.data;
  const wires = useMemo(
    () => (electricalEnable ? layWires(plan.panelList, plan.lineList) : undefined),
    [electricalEnable, plan],
  );
  return (
    <>
      <PlanCanvas
        ref={camera}
        panels={plan.panelList}
        wires={wires}
        choice={
          isEditing && electricalEnable
            ? { lineId: wiring.lineId, ...wiring.leader }
            : { ...choice, hasGroupFrame: isEditing }
        }
        carried={carried}
        isEditing={isEditing}
        start={
          isEditing
            ? (bounds, frame) => showForFingers(bounds, frame, findFirstPlace(plan.panelList))
            : showAll
        }
        resetKey={resetKey.current}
        covered={covered}
        bgColor={bgColor ?? appColor.systemLayoutBgColor}
        {...touches}
      />
      {plan.panelList.length === 0 && (
        <View pointerEvents="none" style={StyleSheet.absoluteFill}>
          {emptyView}
        </View>
      )}
    </>
  );
}
