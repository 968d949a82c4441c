/*
 * Lists the reserve, the output control, the linked devices and further menu entries of a battery
 * unit. One call of useMicroStorageSetting supplies the values and the navigation functions, and
 * the page spreads them into the smaller views. Most entries depend on such a function being
 * present: where it is missing, the link, arrow or row is left out. The page marks itself as stale
 * when either the settings or the links could not be brought up to date.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import { labelled } from '@/core/values/texts';
import { ValuesPage } from '@/domain/device/home/ValuesPage';
import { LinkableDeviceRow } from '@/domain/device/nearby/LinkableDeviceRow';
import { MicroStorageOutputSourceMode } from '@/domain/micro-storage/model';
import { MenuCellView } from '@/ui/controls/cells';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { Card, RowsCard } from '@/ui/page/Card';
import { CommonLoadingView } from '@/ui/states/loading';
import { DefaultPageLoading } from '@/ui/states/PageScaffoldView';
import { useIsStale } from '@/ui/states/staleness';
import { SubText } from '@/ui/text/SubText';
import { ValueText } from '@/ui/text/ValueText';
import { useMicroStorageSetting } from './useMicroStorageSetting';

/**
 * Taken from the hook's return type, so the views below follow its fields without a second list to
 * maintain.
 */
type Settings = ReturnType<typeof useMicroStorageSetting>;

/** Lists the settings of a battery unit with their values. */
export function MicroStorageSettingPage() {
  // Called once here and passed down, so that all views show the same state.
  const page = useMicroStorageSetting();
  // One old part is enough to mark the whole page: with fresh settings but failed links it is
  // still shown as stale.
  const isOld = [page.state, page.linkState].some((state) => state === 'failed' || state === 'stale');
  // The linked devices would push the rows below them down.
  const areLinksComing = page.linkState === 'loading' && page.linkedDeviceList.length === 0;
  // The loading view replaces the menu rows only while no linked device is known. When a list is
  // already there, a reload leaves the rows in place. Entries without a navigation function put a
  // falsy value into the array given to RowsCard.
  return (
    <ValuesPage
      state={isOld ? 'stale' : 'ready'}
      time={page.time}
      timezone={page.timezone}
      onRetry={page.refresh}
      isRefreshing={page.isRefreshing}
      refresh={page.refresh}
    >
      <EmergencyPowerBar {...page} />
      <OutputPowerView {...page} />
      <Card isPadded={false}>
        <Head title={i18nt('device_link')} onPress={page.gotoSetLinkedDevice} />
        {page.linkedDeviceList.map((device) => (
          <LinkableDeviceRow
            key={device.deviceId}
            device={{ ...device, deviceType: device.deviceType.key }}
            status={device.deviceState.key}
          />
        ))}
      </Card>
      {areLinksComing ? (
        <DefaultPageLoading />
      ) : (
        <RowsCard>
          {[
            page.gotoNetworkSettingsPage && (
              <MenuCellView
                leftTitle={i18nt('device_network_settings_0')}
                onPress={page.gotoNetworkSettingsPage}
              />
            ),
            page.gotoProtocolManagement && (
              <MenuCellView
                leftTitle={i18nt('device_micro_storage_72')}
                onPress={page.gotoProtocolManagement}
              />
            ),
          ]}
        </RowsCard>
      )}
    </ValuesPage>
  );
}

/** Title of a card, with a link to its settings. */
function Head({ title, onPress, children }: { title: string; onPress?(): void; children?: ReactNode }) {
  // Children stand between the title and the link, which is where the loading sign goes. Since
  // each link shows the same word, its label for screen readers adds the title of the card.
  // Without onPress the head is plain text.
  return (
    <View style={styles.head}>
      <SubText preset="headline" style={styles.grow}>
        {title}
      </SubText>
      {children}
      {onPress && (
        <SubTouchableOpacity
          onPress={onPress}
          aria-label={labelled(title, i18nt('settings'))}
          style={styles.link}
        >
          <SubText preset="note" tone="accent">
            {i18nt('settings')}
          </SubText>
        </SubTouchableOpacity>
      )}
    </View>
  );
}

function EmergencyPowerBar({
  ratio,
  isReserveChanging,
  gotoEmergencyPowerSetting,
  gotoEmergencyElectricityTips,
}: Settings) {
  const { appColor } = useUserInterfaceStyle();
  // The whole first row is the button. Without gotoEmergencyPowerSetting it is disabled and loses
  // its arrow, but it still shows the value, and the tips below stay reachable. Only null counts
  // as unknown, so a ratio of 0 is shown as 0%.
  return (
    <Card isPadded={false}>
      <SubTouchableOpacity
        disabled={!gotoEmergencyPowerSetting}
        onPress={gotoEmergencyPowerSetting}
        style={styles.head}
      >
        <SubText preset="headline" style={styles.grow}>
          {i18nt('device_micro_storage_24')}
        </SubText>
        {isReserveChanging && <CommonLoadingView size={18} />}
        <ValueText preset="figureSmall" value={ratio === null ? null : { value: ratio, unit: '%' }} />
        {gotoEmergencyPowerSetting && <Icon name="huisejiantou1" size={18} color={appColor.text_tips} />}
      </SubTouchableOpacity>
      <SubTouchableOpacity onPress={gotoEmergencyElectricityTips} style={styles.explanation}>
        <SubText preset="note" tone="accent">
          {i18nt('device_micro_storage_75')}
        </SubText>
      </SubTouchableOpacity>
    </Card>
  );
}

/** Shows how the unit's output is controlled. */
function OutputPowerView({
  ratio,
  outputMode,
  phaseType,
  isOutputChanging,
  gotoOutputSourceSettingPage,
}: Settings) {
  // The ratio is not displayed in this card; it only helps to decide whether the values are known.
  // Until both are there, the placeholder is shown instead of a mode.
  const isKnown = ratio !== null && outputMode !== null;
  // The phase is shown only in the base meter mode. useIsStale is a hook called inside the markup,
  // so it must stay outside any condition, or the order of hooks would change between renders.
  return (
    <Card isPadded={false}>
      <Head title={i18nt('ms_output_power_1')} onPress={gotoOutputSourceSettingPage}>
        {isOutputChanging && <CommonLoadingView size={18} />}
      </Head>
      <View style={styles.mode}>
        <SubText tone={useIsStale() ? 'quiet' : undefined} style={styles.grow}>
          {isKnown ? i18nt(outputMode.title) : AppConfig.NO_DATA_SHOW}
        </SubText>
        {isKnown && outputMode.mode === MicroStorageOutputSourceMode.BASE_METER.mode && (
          <SubText tone="normal">{i18nt(phaseType.title)}</SubText>
        )}
      </View>
    </Card>
  );
}

/**
 * These cards switch off their own padding, so the styles here bring the side spacing and the
 * pressable row reaches the edges of the card. The head style serves both the plain titles and the
 * reserve row, which keeps them aligned. The link has a minimum touch size with its text at the
 * right end, and the tips link is only as wide as its content.
 */
const styles = StyleSheet.create({
  head: {
    minHeight: TOUCH_SIZE + space.s,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
  },
  grow: { flex: 1 },
  link: { minWidth: TOUCH_SIZE, minHeight: TOUCH_SIZE, alignItems: 'flex-end', justifyContent: 'center' },
  explanation: {
    minHeight: TOUCH_SIZE,
    paddingHorizontal: space.l,
    paddingBottom: space.s,
    justifyContent: 'center',
    alignSelf: 'flex-start',
  },
  mode: { flexDirection: 'row', gap: space.m, paddingHorizontal: space.l, paddingBottom: space.l },
});
