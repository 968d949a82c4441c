import { type DevicePasswordOptions, devicePasswordDialogRef } from '@/core/dialogs';
import { i18nt, type TextKey } from '@/core/i18n';
import { checkDeviceBrandIsBrimwick } from '@/domain/device/model/brands';
import type { SetUpDevice } from '@/domain/device/setup/model';
import type { SetUpConfig } from '../setUpDevice';
import { LabelPicture } from './LabelPicture';

type Rules = 'content' | 'checkInputValueCallback' | 'inputCheckErrorTips' | 'onScanClick';
interface Asked extends Pick<DevicePasswordOptions, Rules> {
  deviceInfo: SetUpDevice;
  configInfo: SetUpConfig;
}

/**
 * Asks for the password on a device's label. `refusal` says why the last one was rejected. Returns null if
 * people cancel or scan the label instead.
 */
export const askDevicePassword = (
  value: string,
  refusal: TextKey | null,
  { deviceInfo, configInfo, onScanClick, ...rules }: Asked,
) =>
  new Promise<string | null>((answer) => {
    const dialog = devicePasswordDialogRef.current;
    if (!dialog) return answer(null);
    dialog.show({
      ...rules,
      contentView: checkDeviceBrandIsBrimwick(deviceInfo.deviceBrand) ? (
        <LabelPicture deviceInfo={deviceInfo} configInfo={configInfo} />
      ) : undefined,
      value,
      valueError: refusal !== null,
      inputErrorTips: refusal ? i18nt(refusal) : undefined,
      positiveClick: (typed) => answer(typed.trim()),
      negativeClick: () => answer(null),
      onScanClick:
        onScanClick &&
        (() => {
          answer(null);
          onScanClick();
        }),
    });
  });
