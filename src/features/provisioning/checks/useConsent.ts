import { useState } from 'react';
import type { DeviceProtocol } from '@/domain/device/consent/protocols';
import { type ConsentSubject, useDeviceProtocol } from '@/domain/device/consent/useDeviceProtocol';
import type { DeviceId } from '@/domain/device/model/records';
import { checkIsOnDeviceWifi } from '@/domain/device/nearby/phone';
import { wait } from '@/store/waits';

interface Question {
  protocolList: DeviceProtocol[];
  answer(isAgreed: boolean): void;
}

/** Asks for the user's consent where the service requires it. It stays valid while the page is open. */
export function useConsent(subject: ConsentSubject) {
  const { findOpenProtocols } = useDeviceProtocol();
  const [question, setQuestion] = useState<Question | null>(null);
  const [protocolIdList, setProtocolIdList] = useState<DeviceId[]>([]);
  const isGiven = protocolIdList.length > 0;

  /** Resolves to false if people refuse, stop waiting or leave the page. */
  async function obtain(): Promise<boolean> {
    // A second try may run in the device's own Wi-Fi, where there is no internet to ask.
    if (isGiven || (await checkIsOnDeviceWifi(subject.gatewaySn ?? ''))) return true;
    const protocolList = await wait(() => findOpenProtocols(subject));
    if (!protocolList?.length) return protocolList !== null;
    const isAgreed = await new Promise<boolean>((answer) => setQuestion({ protocolList, answer }));
    setQuestion(null);
    if (isAgreed) setProtocolIdList(protocolList.flatMap(({ id }) => id ?? []));
    return isAgreed;
  }

  return {
    obtain,
    isGiven,
    /** Accepted documents, to be recorded once the device is set up. */
    protocolIdList,
    sheet: {
      protocolList: question?.protocolList ?? [],
      onAgreePress: () => question?.answer(true),
      onBackPress: () => question?.answer(false),
    },
  };
}
