import { StyleSheet, View } from 'react-native';
import { HudUtil } from '@/core/hud';
import { i18nt, interpolate, type TextKey } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { labelled } from '@/core/values/texts';
import { DeviceProtocolModalView } from '@/domain/device/consent/DeviceProtocolModalView';
import { checkDeviceIsBrimwickMicroStorage } from '@/domain/device/model/brands';
import { SubmitButton, TouchableIconFont } from '@/ui/controls/buttons';
import { MenuCellView } from '@/ui/controls/cells';
import { RadioMark } from '@/ui/controls/RadioMark';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import type { IconName } from '@/ui/icons/icons';
import { Card, RowsCard, SectionTitle } from '@/ui/page/Card';
import { PageView } from '@/ui/page/PageView';
import { PullRefresh } from '@/ui/page/PullRefresh';
import { DefaultPageError, DefaultPageLoading } from '@/ui/states/PageScaffoldView';
import { StaleLine } from '@/ui/states/StaleLine';
import { SubText } from '@/ui/text/SubText';
import { useDeviceNetworkSettingsPage } from './useDeviceNetworkSettingsPage';

type Page = ReturnType<typeof useDeviceNetworkSettingsPage>;

/** Connection of a device to the cloud: its Wi-Fi, and the mobile network as a fallback. */
export function DeviceNetworkSettingsPage() {
  const page = useDeviceNetworkSettingsPage();
  const { deviceInfo, network, consent, isBusy } = page;
  if (network.state === 'loading') return <DefaultPageLoading />;
  if (!network.data) return <DefaultPageError onRefresh={network.retry} />;

  const { wifi, ip } = network.data;
  const hasModes = checkDeviceIsBrimwickMicroStorage(deviceInfo.deviceType, deviceInfo.deviceBrand);
  return (
    <PageView
      refreshControl={<PullRefresh refreshing={network.isRefreshing} onRefresh={network.refresh} />}
      footer={hasModes && <SubmitButton title={i18nt('next')} enable={!isBusy} onPress={page.next} />}
    >
      <SectionTitle>{i18nt('device_network_settings_2')}</SectionTitle>
      <RowsCard>
        <MenuCellView
          leftTitle={i18nt('device_network_settings_3')}
          rightValue={wifi || i18nt('device_network_settings_11')}
          onPress={page.setUpWifi}
        />
        <MenuCellView leftTitle={i18nt('device_network_settings_4')} rightValue={ip || '--'} />
      </RowsCard>
      {hasModes && <Modes page={page} />}
      {network.state === 'stale' && <StaleLine onRetry={network.retry} />}
      <DeviceProtocolModalView {...consent.sheet} />
    </PageView>
  );
}

function Modes({ page: { network, isMobile, flipMode } }: { page: Page }) {
  const daysLeft = network.data?.daysLeft ?? 0;
  return (
    <>
      <SectionTitle>{i18nt('device_network_settings_5')}</SectionTitle>
      <View role="radiogroup" style={styles.modes}>
        <Mode
          title="device_network_settings_6"
          explanation="device_network_settings_9"
          icons={['wifi']}
          isChosen={!isMobile}
          onPress={flipMode}
        />
        <Mode
          title="device_network_settings_7"
          explanation="device_network_settings_10"
          detail={daysLeft > 0 ? interpolate(i18nt('device_network_settings_8'), daysLeft) : undefined}
          icons={['wifi', 'change', 'signal']}
          isChosen={isMobile}
          onPress={flipMode}
        />
      </View>
    </>
  );
}

interface ModeProps {
  title: TextKey;
  /** Shown by the question mark. */
  explanation: TextKey;
  detail?: string;
  icons: IconName[];
  isChosen: boolean;
  onPress(): void;
}

function Mode({ title, explanation, detail, icons, isChosen, onPress }: ModeProps) {
  const { appColor } = useUserInterfaceStyle();
  const color = isChosen ? appColor.mainTheme : appColor.text_body;
  const explain = () =>
    void HudUtil.tell({
      title: i18nt('tips'),
      titleIcon: 'alert',
      message: i18nt(explanation),
      confirmText: i18nt('confirm'),
    });
  return (
    <Card isPadded={false} style={[styles.mode, { borderColor: isChosen ? color : appColor.transparent }]}>
      <SubTouchableOpacity role="radio" aria-checked={isChosen} onPress={onPress} style={styles.choice}>
        <RadioMark isOn={isChosen} />
        <View style={styles.texts}>
          <SubText>{i18nt(title)}</SubText>
          {detail && <SubText preset="note">{detail}</SubText>}
          <View style={styles.icons}>
            {icons.map((icon) => (
              <Icon key={icon} name={icon} size={18} color={color} />
            ))}
          </View>
        </View>
      </SubTouchableOpacity>
      <TouchableIconFont
        name="Question"
        label={labelled(i18nt('tips'), i18nt(title))}
        size={20}
        onPress={explain}
        style={styles.explain}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  modes: { gap: space.m },
  mode: { flexDirection: 'row', alignItems: 'flex-start', borderWidth: 1 },
  choice: { flex: 1, flexDirection: 'row', gap: space.m, padding: space.l },
  texts: { flex: 1, gap: space.xs },
  icons: { flexDirection: 'row', gap: space.s, marginTop: space.xs },
  // In line with the title.
  explain: { marginTop: space.xs },
});
