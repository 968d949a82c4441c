import { StyleSheet } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import type { BehindGateway } from '@/domain/device/model/gateways';
import type { DeviceListItem } from '@/domain/device/model/records';
import { LinkableDeviceRow } from '@/domain/device/nearby/LinkableDeviceRow';
import type { SetUpDevice } from '@/domain/device/setup/model';
import { SubmitButton, TouchableIconFont } from '@/ui/controls/buttons';
import { Card, RowsCard, SectionTitle } from '@/ui/page/Card';
import { StaleLine } from '@/ui/states/StaleLine';
import { SubText } from '@/ui/text/SubText';
import { DeviceDiscoveringAnimatedView } from './DeviceDiscoveringAnimatedView';
import { FailedCard, LinkPage, LoadingCard, NotFoundCard } from './LinkPage';
import { type Selected, useDeviceSelection } from './useDeviceSelection';

type Page = ReturnType<typeof useDeviceSelection>;
const statusOf = (device: Selected) => ('deviceState' in device ? device.deviceState : device.deviceStatus);

/** Chooses the meters and sockets of a unit. */
export function DeviceSelection({ unit }: { unit: SetUpDevice & BehindGateway }) {
  const { appColor } = useUserInterfaceStyle();
  const page = useDeviceSelection(unit);
  const { relation, nearby, selected, isLinked, remove, canGoOn, goOn } = page;
  const old = [relation, nearby].find(({ state }) => state === 'stale');
  return (
    <LinkPage text="device_link_26" isOld={old !== undefined} canGoOn={canGoOn} onNext={goOn}>
      {old && <StaleLine onRetry={old.retry} />}
      {relation.state === 'loading' && <LoadingCard />}
      {relation.state === 'failed' && <FailedCard onRetry={relation.retry} />}
      {relation.data && (
        <RowsCard>
          <LinkableDeviceRow device={unit} />
          {selected.map((device) => (
            <LinkableDeviceRow
              key={device.deviceSn}
              device={device}
              status={statusOf(device)}
              isLinked={isLinked(device)}
            >
              <TouchableIconFont
                name="delete-red"
                label={i18nt('device_link_22')}
                color={appColor.text_tips}
                interval={0}
                onPress={() => remove(device)}
              />
            </LinkableDeviceRow>
          ))}
          {selected.length === 0 && (
            <SubText preset="note" tone="quiet" style={styles.none}>
              {i18nt('device_link_16')}
            </SubText>
          )}
        </RowsCard>
      )}
      <Nearby page={page} />
    </LinkPage>
  );
}

function Nearby({ page: { relation, nearby, isSelected, findOwner, add } }: { page: Page }) {
  const { appColor } = useUserInterfaceStyle();
  const { data = [], state, isRefreshing, refresh, retry } = nearby;
  if (state === 'loading' || isRefreshing)
    return (
      <Card style={styles.finding}>
        <DeviceDiscoveringAnimatedView />
        <SubText preset="note" tone="quiet" role="status" style={styles.middle}>
          {i18nt('device_link_5')}
        </SubText>
      </Card>
    );
  if (state === 'failed') return <FailedCard onRetry={retry} />;
  if (!data.length) return <NotFoundCard onRetry={refresh} />;
  const addButton = (device: DeviceListItem) =>
    relation.data &&
    !isSelected(device) && (
      <TouchableIconFont
        name="Abb-bliue"
        label={i18nt('device_link_0')}
        color={appColor.mainTheme}
        interval={0}
        onPress={() => add(device)}
      />
    );
  return (
    <>
      <SectionTitle right={<SubmitButton title={i18nt('refresh')} preset="text" onPress={refresh} />}>
        {i18nt('device_link_7')}
      </SectionTitle>
      <RowsCard>
        {data.map((device) => (
          <LinkableDeviceRow
            key={device.deviceSn}
            device={device}
            status={device.deviceStatus}
            ownerSn={findOwner(device)?.deviceSn}
          >
            {addButton(device)}
          </LinkableDeviceRow>
        ))}
      </RowsCard>
    </>
  );
}

const styles = StyleSheet.create({
  none: { padding: space.l, textAlign: 'center' },
  finding: { alignItems: 'center', gap: space.m, paddingVertical: space.xl },
  middle: { textAlign: 'center' },
});
