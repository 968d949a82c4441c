import { toId, toList, toRecord, toText } from '@/core/values/json';
import type { DeviceId } from '../model/records';

/** A document that users accept before a device is set up. */
export interface DeviceProtocol {
  id: DeviceId | null;
  title: string | null;
  link: string | null;
  content: string | null;
}

export const transformDeviceProtocolList = (answer: unknown): DeviceProtocol[] =>
  toList(answer).map((each) => {
    const { id, title, link, content } = toRecord(each);
    return { id: toId(id), title: toText(title), link: toText(link), content: toText(content) };
  });
