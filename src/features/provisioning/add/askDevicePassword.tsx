import { devicePasswordDialogRef } from '../../../core/dialogs';
import { checkDeviceBrandIsBrimwick } from '../../../domain/device/model/brands';
import type { AutoDiscoveryInfo, SetUpDevice } from '../../../domain/device/setup/model';
import { LabelPicture } from '../checks/LabelPicture';

interface Asked {
  device: SetUpDevice;
  known?: AutoDiscoveryInfo;
  /** What was refused before. */
  refused: string;
}

/** The password on the label, without which nobody may add the device; null when people give up. */
export const askDevicePassword = ({ device, known, refused }: Asked) =>
  new Promise<string | null>((answer) => {
    const dialog = devicePasswordDialogRef.current;
    if (!dialog) return answer(null);
    dialog.show({
      contentView: checkDeviceBrandIsBrimwick(device.deviceBrand) ? (
        <LabelPicture deviceInfo={device} configInfo={{ autoDiscoveryInfo: known }} />
      ) : undefined,
      value: refused,
      valueError: refused !== '',
      positiveClick: answer,
      negativeClick: () => answer(null),
    });
  });
