import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt } from '../../../core/i18n';
import { useUserInterfaceStyle } from '../../../core/theme';
import { space } from '../../../core/theme/layout';
import {
  type PhysicalLayoutController,
  type PhysicalLayoutProps,
  RenderMode,
  RNPhysicalLayout,
} from '../../../domain/device/layout/canvas/PhysicalLayout';
import type { SaveStep } from '../../../domain/device/layout/saving';
import { buttonRow, SubmitButton } from '../../../ui/controls/buttons';
import { RoundButton } from '../../../ui/controls/RoundButton';
import { Icon } from '../../../ui/icons/Icon';
import { CanvasStrip } from '../../../ui/page/CanvasStrip';
import { SafeAreaBottomView } from '../../../ui/page/safeArea';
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
  /** What people may do instead. */
  other: Action;
}

/** A plan that people have not drawn themselves, before it is saved. */
export function PlanPreview({ hint, isSaving, failedStep, save, other, ...plan }: PlanPreviewProps) {
  const { appColor } = useUserInterfaceStyle();
  const canvas = useRef<PhysicalLayoutController>(null);
  const canSave = !isSaving && plan.physicalPanelList.data.length > 0;
  return (
    <>
      <View style={styles.strip}>
        <CanvasStrip legend={hint}>
          <Icon name="zhinanzhen" size={24} color={appColor.text_body} />
          <RoundButton
            name="dingwei1"
            label={i18nt('own_layout_whole')}
            onPress={() => canvas.current?.reset()}
          />
        </CanvasStrip>
      </View>
      <RNPhysicalLayout ref={canvas} renderMode={RenderMode.NORMAL} electricalEnable {...plan} />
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
  strip: { paddingHorizontal: space.l, paddingVertical: space.s },
  buttons: { padding: space.l },
});
