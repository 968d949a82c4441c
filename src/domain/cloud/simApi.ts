import { get, notSent, post, withoutAnyReaction } from '@/net/client';
import type { ReadHooks } from '@/store/effects';

// SIM cards of devices. They have a service, and an address, of their own.

export const getSimStatus = async ({ deviceSn, signal }: { deviceSn?: string } & ReadHooks) =>
  deviceSn
    ? get({
        hostName: 'sim',
        url: '/sim/info-by-sn',
        params: { sn: deviceSn },
        signal,
        ...withoutAnyReaction,
      })
    : notSent;

export const getSimRechargeStatus = async ({
  deviceSnList: snList = [],
  signal,
}: { deviceSnList?: string[] } & ReadHooks) =>
  snList.length > 0
    ? post({
        hostName: 'sim',
        url: '/sim/remind/getSimExpirationDetailBySn',
        body: { snList },
        signal,
        ...withoutAnyReaction,
      })
    : notSent;
