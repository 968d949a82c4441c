import { useMemo } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { getUserInterfaceStyle } from '@/core/settings';
import { UserInterfaceStyleType } from '@/core/theme/styles';
import { silent } from '@/net/client';
import { failure, type Result, success } from '@/store/effects';
import { type Asker, useAsk } from '@/store/hooks';
import type { DeviceId } from '../model/records';
import type { DeviceModelBrandInfo } from '../products/model';
import type { DeviceProtocol } from './protocols';

/** The device that people agree to use, and its house. */
export interface ConsentSubject {
  gatewaySn?: string | null;
  houseId?: DeviceId | null;
}
export interface Consent extends ConsentSubject {
  protocolIdList: DeviceId[];
}

const toRequest = ({ deviceType, ...device }: DeviceModelBrandInfo & { deviceSn: string }) => ({
  ...device,
  deviceTypeKey: deviceType.key,
});
type ConsentDevice = ReturnType<typeof toRequest>;

/** Consents are stored by serial number, type, brand and model. Fails if these are unknown. */
export async function findConsentDevice(ask: Asker, gatewaySn: ConsentSubject['gatewaySn']) {
  if (!gatewaySn) return failure();
  const asked = { deviceSn: gatewaySn, ...silent };
  const answer = await ask(EffectActions.REQUEST_DEVICE_MODEL_BRAND_INFO, asked);
  if (!answer?.isSuccess) return answer;
  const { deviceSn } = answer.data;
  return deviceSn ? success(toRequest({ ...answer.data, deviceSn })) : failure();
}

const getColorMode = () => (getUserInterfaceStyle() === UserInterfaceStyleType.LIGHT ? '1' : '2');

function createDeviceProtocol(ask: Asker) {
  const devices = new Map<string, Result<ConsentDevice>>();
  async function findDevice(gatewaySn: ConsentSubject['gatewaySn']) {
    const found = devices.get(gatewaySn ?? '') ?? (await findConsentDevice(ask, gatewaySn));
    if (gatewaySn && found?.isSuccess) devices.set(gatewaySn, found);
    return found;
  }

  async function loadProtocols({
    gatewaySn,
    houseId,
  }: ConsentSubject): Promise<Result<DeviceProtocol[]> | null> {
    const device = await findDevice(gatewaySn);
    if (!device?.isSuccess) return device;
    const { deviceSn, ...kind } = device.data;
    const asked = { ...kind, houseId, colorMode: getColorMode(), ...silent };
    return ask(EffectActions.REQUEST_DEVICE_PROTOCOL_LIST, asked);
  }

  async function getProtocolList(subject: ConsentSubject): Promise<DeviceProtocol[] | null> {
    const answer = await loadProtocols(subject);
    return answer && (answer.isSuccess ? answer.data : []);
  }

  return {
    /** Returns all documents of a device, or null if the page no longer waits for them. */
    loadProtocols,
    /** The same, but an empty list if the documents cannot be loaded. */
    getProtocolList,

    /**
     * Returns the documents that the user has not accepted yet, or null if the page no longer waits for them.
     * If the service cannot be reached the list is empty, so that the device stays usable.
     */
    async findOpenProtocols(subject: ConsentSubject): Promise<DeviceProtocol[] | null> {
      const device = await findDevice(subject.gatewaySn);
      if (!device?.isSuccess) return device && [];
      const asked = { ...device.data, houseId: subject.houseId, ...silent };
      const answer = await ask(EffectActions.REQUEST_DEVICE_PROTOCOL_AGREE_RESULT, asked);
      const isOpen = answer?.isSuccess && !answer.data.isAgreed;
      return isOpen ? getProtocolList(subject) : answer && [];
    },

    async revokeProtocol({ protocolIdList, gatewaySn, houseId }: Consent): Promise<Result<unknown> | null> {
      const device = await findDevice(gatewaySn);
      if (!device?.isSuccess) return device;
      const asked = { ...device.data, houseId, protocolIdList, ...silent };
      return ask(EffectActions.REQUEST_DEVICE_REVOKE_PROTOCOL, asked);
    },
  };
}

/** Loads and revokes the documents that users accept before the app operates a device. */
export function useDeviceProtocol() {
  const ask = useAsk();
  return useMemo(() => createDeviceProtocol(ask), [ask]);
}
