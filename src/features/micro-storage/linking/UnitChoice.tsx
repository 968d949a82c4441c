import { i18nt } from '@/core/i18n';
import { LinkableDeviceRow } from '@/domain/device/nearby/LinkableDeviceRow';
import type { SetUpDevice } from '@/domain/device/setup/model';
import { isLinkedTo } from '@/domain/micro-storage/linking';
import { RadioMark } from '@/ui/controls/RadioMark';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Card, RowsCard, SectionTitle } from '@/ui/page/Card';
import { StaleLine } from '@/ui/states/StaleLine';
import { DeviceListReplaceModalView } from './DeviceListReplaceModalView';
import { FailedCard, LinkPage, LoadingCard, NotFoundCard } from './LinkPage';
import { useUnitChoice } from './useUnitChoice';

/** Chooses the unit for a meter or socket. */
export function UnitChoice({ child }: { child: SetUpDevice }) {
  const { choice, chosen, choose, replacing, canGoOn, goOn, replace } = useUnitChoice(child);
  const isOld = choice.state === 'stale';
  const hasFailed = choice.state === 'failed';
  const { units = [], child: linked } = choice.data ?? {};
  return (
    <LinkPage text="device_link_2" isOld={isOld || hasFailed} canGoOn={canGoOn} onNext={goOn}>
      {isOld && <StaleLine onRetry={choice.retry} />}
      <Card isPadded={false}>
        <LinkableDeviceRow device={child} />
      </Card>
      <SectionTitle>{i18nt('device_link_7')}</SectionTitle>
      {hasFailed && <FailedCard onRetry={choice.retry} />}
      {choice.state === 'loading' && <LoadingCard />}
      {choice.data && units.length === 0 && <NotFoundCard />}
      {units.length > 0 && (
        <RowsCard>
          {units.map((unit) => {
            const isChosen = chosen?.deviceId === unit.deviceId;
            return (
              <SubTouchableOpacity
                key={unit.deviceId}
                role="radio"
                aria-checked={isChosen}
                interval={0}
                onPress={() => choose(unit)}
              >
                <LinkableDeviceRow
                  device={unit}
                  status={unit.deviceStatus}
                  isLinked={linked && isLinkedTo(linked, unit)}
                >
                  <RadioMark isOn={isChosen} />
                </LinkableDeviceRow>
              </SubTouchableOpacity>
            );
          })}
        </RowsCard>
      )}
      <DeviceListReplaceModalView ref={replacing} onReplaceAction={replace} />
    </LinkPage>
  );
}
