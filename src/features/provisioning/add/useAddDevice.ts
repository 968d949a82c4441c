import { AppConfig } from '@/config/AppConfig';
import { EffectActions } from '@/config/EffectActions';
import { HudUtil } from '@/core/hud';
import { i18nt, type TextKey } from '@/core/i18n';
import { labelled } from '@/core/values/texts';
import { type HumanPass, showCaptchaVerify } from '@/domain/cloud/human-check/humanCheck';
import { useAwsc } from '@/domain/cloud/human-check/useAwsc';
import { parseProductIdByModelAndType } from '@/domain/device/model/brands';
import { parseDeviceType } from '@/domain/device/model/deviceTypes';
import type { AutoDiscoveryInfo } from '@/domain/device/products/model';
import { toDeviceBrand, toDeviceModel } from '@/domain/device/products/transforms';
import { readObjections } from '@/domain/device/setup/addDevice';
import type { AddDeviceObjections, AddDeviceResult, NewDevice } from '@/domain/device/setup/model';
import { withFailureTold } from '@/net/client';
import type { Asker } from '@/store/hooks';
import { wait } from '@/store/waits';
import { askDevicePassword } from '../checks/askDevicePassword';

export interface AddDeviceRequest extends NewDevice {
  /** Empty if the label has no password. */
  devicePassword?: string;
}
interface Attempt extends AddDeviceRequest {
  known?: AutoDiscoveryInfo;
  awscInfo?: HumanPass;
  isCheckDeviceCanAdd?: boolean;
}

/** Result of an attempt. `open` ones can be repeated unchanged. The reason has always been shown. */
type Outcome = { end: 'added' | 'known'; device: AddDeviceResult } | { end: 'refused' | 'open' };
const OPEN: Outcome = { end: 'open' };

const REFUSALS: [keyof AddDeviceObjections, TextKey][] = [
  ['addedByOther', 'add_device_tips_1'],
  ['deviceNotExist', 'add_device_to_plant_3'],
  ['deviceSnInvalid', 'add_device_to_plant_3'],
  ['notSupportInArea', 'device_not_support_area_tips'],
];

const WRONG_PASSWORD = 'add_device_to_plant_10';

const getNotice = (reason: TextKey, deviceSn: string) => ({
  title: i18nt('add_device_to_plant_1'),
  titleIcon: 'tishi' as const,
  message: `${labelled(i18nt('add_device_net_config_3'), deviceSn || AppConfig.NO_DATA_SHOW)}\n${i18nt(reason)}`,
});

/** Says why a device cannot be added. For all other errors the client has already shown a message. */
async function tellRefusal(objections: AddDeviceObjections, deviceSn: string): Promise<Outcome> {
  const [, reason] = REFUSALS.find(([objection]) => objections[objection]) ?? [];
  if (!reason) return OPEN;
  await HudUtil.tell({ ...getNotice(reason, deviceSn), confirmText: i18nt('add_device_to_plant_2') });
  return { end: 'refused' };
}

/** The device is already in the house. Offers to continue with its set-up. */
async function offerSetUp(device: AddDeviceResult): Promise<Outcome> {
  const isWanted = await HudUtil.ask({
    ...getNotice('add_device_tips_2', device.deviceSn),
    cancelText: i18nt('add_device_to_plant_2'),
    confirmText: i18nt('device_detail_list_10'),
  });
  return isWanted ? { end: 'known', device } : { end: 'refused' };
}

/** Adds brand, model and type from the service. Without an answer the device is added without them. */
async function identify(ask: Asker, device: AddDeviceRequest): Promise<Attempt> {
  if (!AppConfig.IS_SUPPORT_DEVICE_BRAND || device.deviceBrand) return device;
  const { deviceSn } = device;
  const answer = await ask(EffectActions.REQUEST_GET_DEVICE_INFO_HL, { deviceSn, isShowLoading: false });
  const known = answer?.isSuccess ? answer.data[0] : undefined;
  if (!known) return { ...device, childDeviceType: null };
  return {
    ...device,
    known,
    productId: known.productId || parseProductIdByModelAndType(known.childDeviceType, known.model),
    childDeviceType: parseDeviceType(known.childDeviceType),
    deviceBrand: toDeviceBrand(known),
    deviceModel: toDeviceModel(known),
  };
}

/** Asks for the password until the service accepts one. Returns null if people cancel. */
async function provePassword(ask: Asker, { known, ...attempt }: Attempt): Promise<string | null> {
  const { deviceSn, devicePassword: given = '' } = attempt;
  const asked = {
    deviceInfo: { ...attempt, deviceType: known?.childDeviceType },
    configInfo: { autoDiscoveryInfo: known },
  };
  let password = await askDevicePassword(given, given ? WRONG_PASSWORD : null, asked);
  while (password !== null) {
    const login = { deviceSn, devicePassword: password };
    const answer = await ask(EffectActions.REQUEST_CHECK_DEVICE_PASSWORD, login);
    if (!answer) return null;
    if (answer.isSuccess) return password;
    // `false` means a wrong password. Anything else is a failed request.
    const refusal = answer.data === false ? WRONG_PASSWORD : 'request_status_500';
    password = await askDevicePassword(password, refusal, asked);
  }
  return null;
}

/** Adds a device to a house. Handles the service's requests for a password and for a human check. */
export function useAddDevice(ask: Asker) {
  const { check } = useAwsc();

  const register = ({ known, ...device }: Attempt) =>
    ask(EffectActions.REQUEST_ADD_DEVICE_TO_HOUSE_V2, { ...withFailureTold, ...device });

  /** Returns the next attempt after an objection, or the final result. */
  async function settle(attempt: Attempt, objections: AddDeviceObjections): Promise<Attempt | Outcome> {
    if (objections.existedInPlant) return offerSetUp({ ...attempt, deviceId: null });
    if (objections.needCheckPassword) {
      const devicePassword = await provePassword(ask, attempt);
      return devicePassword === null ? OPEN : { ...attempt, devicePassword, isCheckDeviceCanAdd: false };
    }
    if (objections.needCheckAwsc && !attempt.awscInfo) {
      const awscInfo = await showCaptchaVerify(check);
      return awscInfo ? { ...attempt, awscInfo } : OPEN;
    }
    if (objections.needCheckAwsc) HudUtil.showToast(i18nt('request_status_429'));
    return tellRefusal(objections, attempt.deviceSn);
  }

  return async function addDevice2House(request: AddDeviceRequest): Promise<Outcome> {
    const known = await wait(() => identify(ask, request));
    if (!known) return OPEN;
    let attempt = known;
    let answer = await register(attempt);
    while (answer && !answer.isSuccess) {
      const next = await settle(attempt, readObjections(answer));
      if ('end' in next) return next;
      attempt = next;
      answer = await register(attempt);
    }
    return answer ? { end: 'added', device: answer.data } : OPEN;
  };
}
