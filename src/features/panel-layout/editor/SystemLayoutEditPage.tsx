import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EventNameType } from '@/config/EventNameType';
import { addFirebaseLogEvent } from '@/core/analytics';
import { i18nt } from '@/core/i18n';
import { checkIsNeedShowSystemLayoutGuide, saveHasShowSystemLayoutGuide } from '@/core/localFlags';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { getPunctuation } from '@/core/values/texts';
import { RenderMode, RNPhysicalLayout } from '@/domain/panel-layout/canvas/PhysicalLayout';
import { Icon } from '@/ui/icons/Icon';
import { measureControl } from '@/ui/overlays/OperationPopView';
import { CommonHeaderView } from '@/ui/page/CommonHeaderView';
import { useAssets } from '@/ui/pictures/assets';
import { NoCardView } from '@/ui/states/NoCardView';
import { PageScaffoldView } from '@/ui/states/PageScaffoldView';
import { SubText } from '@/ui/text/SubText';
import { TextLink } from '@/ui/text/TextLink';
import { PlanFrame } from '../PlanStrip';
import { AddMenu, type AddMenuHandle, useAddRows } from './AddMenu';
import { EditorToolbar } from './EditorToolbar';
import { type ElectricalModeTipsHandle, ElectricalModeTipsView } from './ElectricalModeTipsView';
import { SaveFailure } from './SaveFailure';
import { SystemLayoutGuideView } from './SystemLayoutGuideView';
import { useSystemLayoutEditPage } from './useSystemLayoutEditPage';

/** Guide for people who open the editor for the first time. */
function FirstUseGuide() {
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    void checkIsNeedShowSystemLayoutGuide().then(setShown);
  }, []);
  const close = async () => {
    await saveHasShowSystemLayoutGuide();
    setShown(false);
  };
  return isShown && <SystemLayoutGuideView onClose={close} />;
}

function Hint({ text, link }: { text: string; link?: ReactNode }) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View style={styles.hint}>
      <Icon name="tixing" size={20} color={appColor.text_body} />
      <SubText preset="caption" tone="normal" style={styles.hintText}>
        {text}
        {link}
      </SubText>
    </View>
  );
}

const WiringHint = ({ onPress }: { onPress(): void }) => (
  <Hint
    text={i18nt('system_layout_electrical_tip') + getPunctuation().comma}
    link={
      <TextLink preset="caption" onPress={onPress}>
        {i18nt('system_layout_electrical_tip_click')}
      </TextLink>
    }
  />
);

/** Editor for the roof: positions of the devices and their wiring. */
export function SystemLayoutEditPage() {
  const { appColor } = useUserInterfaceStyle();
  const editor = useSystemLayoutEditPage();
  const { isPreview, isWiring, failedStep } = editor;
  const tips = useRef<ElectricalModeTipsHandle>(null);
  const menu = useRef<AddMenuHandle>(null);
  const [isAdding, setAdding] = useState(false);
  const rows = useAddRows();
  const { plantListEmpyt } = useAssets();

  const openMenu = (event: { currentTarget: unknown }) => {
    addFirebaseLogEvent(EventNameType.LAYOUT_ADD1_BTN);
    measureControl(event, (frame) => menu.current?.showOperation(frame, rows));
    setAdding(true);
  };
  const explainWiring = () => {
    addFirebaseLogEvent(EventNameType.LAYOUT_CLICK_TEXT);
    tips.current?.showTips();
  };
  const hint = isWiring ? (
    <WiringHint onPress={explainWiring} />
  ) : (
    editor.canMove && <Hint text={i18nt('own_layout_hold')} />
  );

  return (
    <View style={[styles.page, { backgroundColor: appColor.systemLayoutBgColor }]}>
      <CommonHeaderView
        title={i18nt('system_layout_edit_page')}
        rightText={i18nt('save')}
        rightEnable={editor.canSave}
        onRightPress={editor.save}
      />
      <PageScaffoldView
        pageState={editor.pageState}
        onRefresh={editor.retry}
        loadingView={
          <NoCardView isLoading tips={editor.isWaiting ? i18nt('own_layout_still_saving') : undefined} />
        }
      >
        <PlanFrame legend={hint} onShowWhole={editor.showWhole}>
          <RNPhysicalLayout
            {...editor.canvas}
            renderMode={RenderMode.EDIT}
            emptyView={<NoCardView image={plantListEmpyt} tips={i18nt('system_layout_guide_title0')} />}
          />
        </PlanFrame>
        {failedStep && <SaveFailure failedStep={failedStep} onRetry={editor.save} />}
        <EditorToolbar
          isPreview={isPreview}
          active={isWiring ? 'line' : isAdding ? 'add' : undefined}
          actions={{ ...editor.actions, add: isWiring ? undefined : openMenu }}
        />
        {!isPreview && <FirstUseGuide />}
      </PageScaffoldView>
      <AddMenu ref={menu} onAddInverter={editor.addInverter} onClose={() => setAdding(false)} />
      <ElectricalModeTipsView ref={tips} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  hint: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  hintText: { flex: 1 },
});
