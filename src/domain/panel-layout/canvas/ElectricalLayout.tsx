import { type Ref, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { useUserInterfaceStyle } from '@/core/theme';
import type { CellPlace, SystemLayoutCell, SystemLayoutElectricGroup, SystemLayoutPanel } from '../model';
import type { CameraControl } from './CameraControl';
import { showAll } from './camera';
import { findPlace } from './geometry';
import { PlanCanvas } from './PlanCanvas';
import { drawWiring } from './wiringDiagram';

export interface ElectricalLayoutController {
  /** Shows the whole diagram. */
  reset(): void;
  clearSelectedState(): void;
}

interface ElectricalLayoutProps {
  ref?: Ref<ElectricalLayoutController>;
  /** `needReset` also returns to the starting view. */
  electricPanelList: { data: SystemLayoutElectricGroup[]; needReset: boolean };
  onPanelDeviceSelectChanged?(event: { panel: SystemLayoutPanel; cell?: SystemLayoutCell }): void;
  onBlankClicked?(): void;
  /** Height of a card over the lower edge. */
  covered?: number;
  bgColor?: string;
}

/** Shows the wiring as a diagram: each inverter with its strings, regardless of their places on the roof. */
export function RNElectricalLayout({
  ref,
  electricPanelList: { data, needReset },
  onPanelDeviceSelectChanged,
  onBlankClicked,
  covered,
  bgColor,
}: ElectricalLayoutProps) {
  const { appColor } = useUserInterfaceStyle();
  const camera = useRef<CameraControl>(null);
  const [choice, setChoice] = useState<Partial<CellPlace>>({});
  const { panels, wires } = useMemo(() => drawWiring(data), [data]);
  useImperativeHandle(ref, () => ({
    reset: () => camera.current?.showWhole(),
    clearSelectedState: () => setChoice({}),
  }));
  const resetKey = useRef<unknown>(null);
  if (needReset) resetKey.current = data;

  return (
    <PlanCanvas
      ref={camera}
      panels={panels}
      wires={wires}
      choice={choice}
      start={showAll}
      resetKey={resetKey.current}
      covered={covered}
      bgColor={bgColor ?? appColor.systemLayoutBgColor}
      onTap={(point, reach) => {
        const place = findPlace(panels, point, reach);
        const isDevice = place?.cell?.deviceId != null;
        setChoice(isDevice ? { panelId: place.panel.panelId, cellId: place.cell?.cellId } : {});
        if (isDevice) onPanelDeviceSelectChanged?.(place);
        else onBlankClicked?.();
      }}
    />
  );
}
