import { i18nt } from '@/core/i18n';
import { useParams } from '@/core/navigation/params';
import { isSame } from '@/core/values/json';
import { ReportTime } from '@/domain/device/home/DeviceHomeView';
import { ValuesPage } from '@/domain/device/home/ValuesPage';
import { checkMayNeedSetUp } from '@/domain/device/model/gateways';
import { DeviceStatus } from '@/domain/device/model/statuses';
import { NoNetworkCard } from '@/domain/device/setup/NoNetworkCard';
import { OfflineLine } from '@/domain/device/status/OfflineLine';
import { useAppSelector } from '@/store/hooks';
import { CommonHeaderView } from '@/ui/page/CommonHeaderView';
import { useAssets } from '@/ui/pictures/assets';
import { NoCardView } from '@/ui/states/NoCardView';
import { DefaultPageError } from '@/ui/states/PageScaffoldView';
import { DeviceRealTimeCommonView, DeviceRealTimeEletricView } from './categories';
import { useDeviceMoreInfo } from './useDeviceMoreInfo';

/** Every value of a device, by category. */
export function DeviceMoreInfoPage() {
  const assets = useAssets();
  const page = useDeviceMoreInfo();
  const { title, categories, openHistory, state, retry, refresh, isRefreshing, status, time, timezone } =
    page;
  const isLoading = state === 'loading';
  const { deviceId } = useParams('DeviceMoreInfoPage');
  const known = useAppSelector(({ device }) =>
    device.deviceList.find((each) => isSame(each.deviceId, deviceId)),
  );
  return (
    <ValuesPage
      header={
        <CommonHeaderView
          title={title}
          rightText={openHistory && i18nt('device_chart_param_6')}
          onRightPress={openHistory}
        />
      }
      state={state}
      time={time}
      timezone={timezone}
      onRetry={retry}
      isRefreshing={isRefreshing}
      refresh={refresh}
      style={{ flexGrow: 1 }}
    >
      <OfflineLine status={status} time={time} timezone={timezone} />
      {categories.map((category, place) => {
        const Category =
          category.viewType === 'electric' ? DeviceRealTimeEletricView : DeviceRealTimeCommonView;
        // biome-ignore lint/suspicious/noArrayIndexKey: open cards stay open when new values come
        return <Category key={`${category.categoryName} ${place}`} {...category} />;
      })}
      {Boolean(time) && status !== DeviceStatus.OFFLINE && <ReportTime time={time} timezone={timezone} />}
      {state === 'failed' && <DefaultPageError onRefresh={retry} />}
      {state !== 'failed' &&
        categories.length === 0 &&
        (known && checkMayNeedSetUp(known) ? (
          <NoNetworkCard device={known} />
        ) : (
          <NoCardView
            image={assets.no_card}
            isLoading={isLoading}
            tips={i18nt(isLoading ? 'refresh_loading' : 'no_data')}
          />
        ))}
    </ValuesPage>
  );
}
