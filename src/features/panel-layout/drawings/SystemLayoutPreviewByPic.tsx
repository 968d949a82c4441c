import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt } from '../../../core/i18n';
import { useUserInterfaceStyle } from '../../../core/theme';
import { space } from '../../../core/theme/layout';
import {
  type PhysicalLayoutController,
  RenderMode,
  RNPhysicalLayout,
} from '../../../domain/device/layout/canvas/PhysicalLayout';
import { SubmitButton } from '../../../ui/controls/buttons';
import { RoundButton } from '../../../ui/controls/RoundButton';
import { Icon } from '../../../ui/icons/Icon';
import { CanvasStrip } from '../../../ui/page/CanvasStrip';
import { goBack } from '../../../ui/page/NavigationBack';
import { SafeAreaBottomView } from '../../../ui/page/safeArea';
import { SubText } from '../../../ui/text/SubText';
import { useSystemLayoutPreviewByPic } from './useSystemLayoutPreviewByPic';

/** The plan that drawings gave, before it is saved. */
export function SystemLayoutPreviewByPic() {
  const { appColor } = useUserInterfaceStyle();
  const canvas = useRef<PhysicalLayoutController>(null);
  const { physicalPanelList, confirm, bind } = useSystemLayoutPreviewByPic();
  const hint = bind && (
    <SubText preset="note">
      {i18nt('optimizer_layout_drawing_word_33')},{' '}
      <SubText preset="note" tone="accent" role="link" onPress={bind}>
        {i18nt('optimizer_layout_drawing_word_35')}
      </SubText>{' '}
      {i18nt('optimizer_layout_drawing_word_34')}
    </SubText>
  );
  return (
    <View style={[styles.page, { backgroundColor: appColor.systemLayoutBgColor }]}>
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
      <RNPhysicalLayout
        ref={canvas}
        renderMode={RenderMode.NORMAL}
        physicalPanelList={physicalPanelList}
        electricalEnable
      />
      <View style={styles.buttons}>
        <SubmitButton preset="secondary" title={i18nt('cancel')} onPress={goBack} style={styles.button} />
        <SubmitButton title={i18nt('confirm')} onPress={confirm} style={styles.button} />
      </View>
      <SafeAreaBottomView />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  strip: { paddingHorizontal: space.l, paddingVertical: space.s },
  buttons: { flexDirection: 'row', gap: space.m, padding: space.l },
  button: { flex: 1 },
});
