import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt } from '../../../../core/i18n';
import { useUserInterfaceStyle } from '../../../../core/theme';
import { space } from '../../../../core/theme/layout';
import {
  type PhysicalLayoutController,
  RenderMode,
  RNPhysicalLayout,
} from '../../../../domain/device/layout/canvas/PhysicalLayout';
import { SubmitButton } from '../../../../ui/controls/buttons';
import { RoundButton } from '../../../../ui/controls/RoundButton';
import { Icon } from '../../../../ui/icons/Icon';
import { CanvasStrip } from '../../../../ui/page/CanvasStrip';
import { SafeAreaBottomView } from '../../../../ui/page/safeArea';
import { DefaultPageEmpty, PageScaffoldView } from '../../../../ui/states/PageScaffoldView';
import { SaveFailure } from '../SaveFailure';
import { useSystemLayoutCreatePage } from './useSystemLayoutCreatePage';

/** A plan that the app has made of the house's devices: to be kept, or to be changed first. */
export function SystemLayoutCreatePage() {
  const { appColor } = useUserInterfaceStyle();
  const canvas = useRef<PhysicalLayoutController>(null);
  const { pageState, retry, physicalPanelList, electricalList, isSaving, failedStep, edit, finish } =
    useSystemLayoutCreatePage();
  return (
    <PageScaffoldView
      pageState={pageState}
      onRefresh={retry}
      emptyView={<DefaultPageEmpty tips={i18nt('no_device')} onRefresh={retry} />}
      style={{ backgroundColor: appColor.systemLayoutBgColor }}
    >
      <View style={styles.strip}>
        <CanvasStrip>
          <Icon name="zhinanzhen" size={24} color={appColor.text_body} />
          <RoundButton
            name="dingwei1"
            label={i18nt('own_layout_whole')}
            onPress={() => canvas.current?.reset()}
          />
        </CanvasStrip>
      </View>
      <RNPhysicalLayout
        ref={canvas}
        renderMode={RenderMode.NORMAL}
        physicalPanelList={physicalPanelList}
        electricalList={electricalList}
        electricalEnable
      />
      {failedStep && <SaveFailure failedStep={failedStep} onRetry={finish} />}
      <View style={styles.buttons}>
        <SubmitButton
          preset="secondary"
          title={i18nt('edit')}
          enable={!isSaving}
          onPress={edit}
          style={styles.button}
        />
        <SubmitButton title={i18nt('complete')} enable={!isSaving} onPress={finish} style={styles.button} />
      </View>
      <SafeAreaBottomView />
    </PageScaffoldView>
  );
}

const styles = StyleSheet.create({
  strip: { paddingHorizontal: space.l, paddingVertical: space.s },
  buttons: { flexDirection: 'row', gap: space.m, padding: space.l },
  button: { flex: 1 },
});
