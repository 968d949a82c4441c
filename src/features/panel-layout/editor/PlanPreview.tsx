import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '@/core/theme/layout';
import {
  type PhysicalLayoutController,
  type PhysicalLayoutProps,
  RenderMode,
  RNPhysicalLayout,
} from '@/domain/panel-layout/canvas/PhysicalLayout';
import type { SaveStep } from '@/domain/panel-layout/saving';
import { buttonRow, SubmitButton } from '@/ui/controls/buttons';
import { SafeAreaBottomView } from '@/ui/page/safeArea';
import { PlanFrame } from '../PlanStrip';
import { SaveFailure } from './SaveFailure';

interface Action {
  title: string;
  onPress(): void;
}

interface PlanPreviewProps extends Pick<PhysicalLayoutProps, 'physicalPanelList' | 'electricalList'> {
  hint?: ReactNode;
  isSaving: boolean;
  failedStep: SaveStep | null;
  save: Action;
  /** The second button. */
  other: Action;
}

/** Shows a plan that the app or the service has made, before it is saved. */
export function PlanPreview({ hint, isSaving, failedStep, save, other, ...plan }: PlanPreviewProps) {
  const canvas = useRef<PhysicalLayoutController>(null);
  const canSave = !isSaving && plan.physicalPanelList.data.length > 0;
  return (
    <>
      <PlanFrame legend={hint} onShowWhole={() => canvas.current?.reset()}>
        <RNPhysicalLayout ref={canvas} renderMode={RenderMode.NORMAL} electricalEnable {...plan} />
      </PlanFrame>
      {failedStep && <SaveFailure failedStep={failedStep} onRetry={save.onPress} />}
      <View style={[buttonRow.row, styles.buttons]}>
        <SubmitButton preset="secondary" enable={!isSaving} style={buttonRow.button} {...other} />
        <SubmitButton enable={canSave} style={buttonRow.button} {...save} />
      </View>
      <SafeAreaBottomView />
    </>
  );
}

const styles = StyleSheet.create({
  buttons: { padding: space.l },
});
