import { StackActions, useNavigation } from '@react-navigation/native';
import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import {
  getPreviousPageNameFromRoutes,
  getRootStateByRoot,
  navigateByRoot,
  wayTo,
} from '@/core/navigation/navigation';
import { type AnyRoute, useParams } from '@/core/navigation/params';
import { returnResult } from '@/core/navigation/results';
import { checkAndRequestPermissionForCamera } from '@/core/phone/permissions';
import type { DeviceId } from '@/domain/device/model/records';
import type { SetUpDevice } from '@/domain/device/setup/model';
import { SubmitButton } from '@/ui/controls/buttons';
import { PageView } from '@/ui/page/PageView';
import { SubText } from '@/ui/text/SubText';
import type { SetUpConfig } from '../setUpDevice';
import { useHandedPassword } from './devicePassword';
import { LabelPicture } from './LabelPicture';

declare module '@/core/navigation/params' {
  interface RouteParams {
    DeviceCheckGuidePage: {
      /** Purpose of the password, a `DEVICE_OPERATION_ACTION`. */
      operateType?: number;
      deviceInfo: SetUpDevice;
      configInfo?: SetUpConfig;
      protocolIdList?: DeviceId[];
      backTo?: AnyRoute;
      sourcePage?: AnyRoute;
      /** Screen that receives the password. */
      postTo?: AnyRoute;
      /** Result of the scanner. Not passed on. */
      result?: unknown;
    };
  }
}

const { CHECK, CONFIG, AUTH, MOBILE_DATA, WIFI_DATA } = AppConfig.DEVICE_OPERATION_ACTION;
const OVER_BLUETOOTH: number[] = [AUTH, MOBILE_DATA, WIFI_DATA];

/** Asks for the code on the device, to make sure that people are next to it. */
export function DeviceCheckGuidePage() {
  const { result: _, postTo, ...asked } = useParams('DeviceCheckGuidePage');
  const { operateType = CHECK, configInfo = {} } = asked;
  const navigation = useNavigation();

  useHandedPassword((devicePassword) => {
    const deviceInfo = { ...asked.deviceInfo, devicePassword };
    if (OVER_BLUETOOTH.includes(operateType)) {
      navigation.dispatch(StackActions.replace('DeviceConfigBlePage', { ...asked, deviceInfo }));
    } else if (operateType === CONFIG) {
      const asker = postTo || (getPreviousPageNameFromRoutes(getRootStateByRoot()) as AnyRoute | '');
      const { deviceSn } = deviceInfo;
      if (asker)
        returnResult('label', { type: CONFIG, curParams: { deviceSn, devicePassword, deviceInfo } }, asker);
    } else {
      navigateByRoot('DeviceCheckPage', { ...asked, deviceInfo });
    }
  });

  const scan = wayTo('ScanCodePage', {
    actionType: AppConfig.SCAN_CODE_ACTION.OBTAIN_PASSWORD,
    postTo: 'DeviceCheckGuidePage',
    deviceInfo: asked.deviceInfo,
  });
  return (
    <PageView
      footer={
        <SubmitButton
          title={i18nt('device_check_password_2')}
          icon="saoma1"
          onPress={() => void checkAndRequestPermissionForCamera().then(scan)}
        />
      }
    >
      <SubText preset="title" role="heading">
        {i18nt('device_check_password_0')}
      </SubText>
      <SubText tone="normal">{i18nt('device_check_password_1')}</SubText>
      <LabelPicture deviceInfo={asked.deviceInfo} configInfo={configInfo} />
    </PageView>
  );
}
