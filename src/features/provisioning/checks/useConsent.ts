import { useState } from 'react';
import { type ConsentSubject, useDeviceProtocol } from '../../../domain/device/consent/useDeviceProtocol';
import type { DeviceId } from '../../../domain/device/model/records';
import type { DeviceProtocol } from '../../../domain/device/setup/model';
import { wait } from '../../../store/waits';

interface Question {
  protocolList: DeviceProtocol[];
  answer(isAgreed: boolean): void;
}

/** Asks for the user's consent where the service requires it. The answer stays valid while the page is open. */
export function useConsent(subject: ConsentSubject) {
  const { findOpenProtocols } = useDeviceProtocol();
  const [question, setQuestion] = useState<Question | null>(null);
  /** Undefined until it is known whether there is anything to accept. */
  const [accepted, setAccepted] = useState<DeviceId[]>();

  /** Resolves to false if people refuse or leave the page. */
  async function obtain(): Promise<boolean> {
    if (accepted) return true;
    const protocolList = await wait(() => findOpenProtocols(subject), { whenStopped: [] });
    if (!protocolList) return false;
    const isAgreed =
      !protocolList.length || (await new Promise<boolean>((answer) => setQuestion({ protocolList, answer })));
    setQuestion(null);
    if (isAgreed) setAccepted(protocolList.flatMap(({ id }) => id ?? []));
    return isAgreed;
  }

  return {
    obtain,
    isGiven: Boolean(accepted?.length),
    /** Accepted documents, to be recorded once the device is set up. */
    protocolIdList: accepted ?? [],
    sheet: {
      protocolList: question?.protocolList ?? [],
      onAgreePress: () => question?.answer(true),
      onBackPress: () => question?.answer(false),
    },
  };
}
