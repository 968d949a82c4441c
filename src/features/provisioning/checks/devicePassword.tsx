import { useEffect, useRef } from 'react';
import { AppConfig } from '../../../config/AppConfig';
import { devicePasswordDialogRef } from '../../../core/dialogs';
import { i18nt, type TextKey } from '../../../core/i18n';
import { checkDeviceBrandIsBrimwick } from '../../../domain/device/model/brands';
import {
  checkDevicePasswordIsValidWithNull,
  startCheckDevicePassword,
} from '../../../domain/device/nearby/password';
import {
  checkDevicePasswordIsErrorByCode,
  checkIsSuccessByCode,
} from '../../../domain/device/nearby/resultCodes';
import type { HandedPassword, SetUpDevice } from '../../../domain/device/setup/model';
import type { SetUpConfig } from '../setUpDevice';
import { LabelPicture } from './LabelPicture';

interface Asked {
  deviceInfo: SetUpDevice;
  configInfo: SetUpConfig;
  /** Opens the scanner, which reads the password from the label. */
  onScanClick?(): void;
}

/** Null when people give up, or scan the label instead. */
const askPassword = (value: string, refusal: TextKey | null, { onScanClick, ...device }: Asked) =>
  new Promise<string | null>((answer) =>
    devicePasswordDialogRef.current?.show({
      content: i18nt('device_password_check_1'),
      contentView: checkDeviceBrandIsBrimwick(device.deviceInfo.deviceBrand) ? (
        <LabelPicture {...device} />
      ) : undefined,
      value,
      valueError: refusal !== null,
      inputErrorTips: refusal ? i18nt(refusal) : undefined,
      checkInputValueCallback: (entry) => checkDevicePasswordIsValidWithNull(entry, false),
      inputCheckErrorTips: i18nt('device_password_check_4'),
      positiveClick: answer,
      negativeClick: () => answer(null),
      onScanClick:
        onScanClick &&
        (() => {
          answer(null);
          onScanClick();
        }),
    }),
  );

/** Asks until the device itself takes a password; null when people give up. */
export async function proveDevicePassword(known: string, asked: Asked): Promise<string | null> {
  let password: string | null = known || (await askPassword('', null, asked));
  while (password !== null) {
    const code = await startCheckDevicePassword(asked.deviceInfo.deviceSn, password);
    if (checkIsSuccessByCode(code)) return password;
    const isWrong = checkDevicePasswordIsErrorByCode(code);
    const refusal = isWrong ? 'device_password_check_3' : 'device_password_check_2';
    password = await askPassword(password, refusal, asked);
  }
  return null;
}

/** Hands on each password that the scanner has handed back, once. */
export function useHandedPassword(post: HandedPassword | undefined, onPassword: (password: string) => void) {
  const latest = useRef(onPassword);
  latest.current = onPassword;
  useEffect(() => {
    const password = post?.curParams.devicePassword;
    const isPassword = post?.type === AppConfig.SCAN_CODE_ACTION.OBTAIN_PASSWORD;
    if (isPassword && checkDevicePasswordIsValidWithNull(password)) latest.current(password ?? '');
  }, [post]);
}
