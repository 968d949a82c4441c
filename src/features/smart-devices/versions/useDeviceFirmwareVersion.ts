import { useCallback, useRef, useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { getElapsed } from '@/core/clock';
import { HudUtil } from '@/core/hud';
import { i18nt, type TextKey } from '@/core/i18n';
import { useParams } from '@/core/navigation/params';
import { usePolling } from '@/core/usePolling';
import { FirmwareUpgradeState } from '@/domain/device/firmware/model';
import { silent, withFailureTold } from '@/net/client';
import { success } from '@/store/effects';
import { useAsk } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';
import { type FirmwareDevice, type FirmwareRow, findRunning, readUpgrade, toRows } from './rows';

declare module '@/core/navigation/params' {
  interface RouteParams {
    /** The device and its logger. */
    DeviceVersionPage: { deviceList: FirmwareDevice[] };
  }
}

const FOLLOWS_EVERY_MS = 5000;

interface Upgrade {
  row: FirmwareRow;
  /** When the service accepted the order (ms); null until then. */
  acceptedAt: number | null;
}

const tell = (text: TextKey) => void HudUtil.tell({ message: i18nt(text), confirmText: i18nt('confirm') });

/** Lists all firmware parts and follows a running upgrade, also one that was started earlier. */
export function useDeviceFirmwareVersion() {
  const { deviceList } = useParams('DeviceVersionPage');
  const [upgrade, setUpgrade] = useState<Upgrade | null>(null);
  const [step, setStep] = useState<number>(FirmwareUpgradeState.IDLE);

  const deviceIdList = deviceList.map(({ deviceId }) => deviceId);
  const firmware = useAnswer(deviceIdList.join(), async (ask) => {
    const versions = await ask(EffectActions.REQUEST_DEVICE_FIRMWARE_VERSION, { deviceIdList });
    if (!versions?.isSuccess) return versions;
    const rows = toRows(deviceList, versions.data);
    const orders = await ask(EffectActions.REQUEST_DEVICE_MULTI_FIRMWARE_UPGRADE_STATE, {
      deviceIdList: [...new Set(rows.map(({ deviceId }) => deviceId))],
    });
    const running = orders?.isSuccess ? findRunning(rows, orders.data) : null;
    if (running) {
      setUpgrade({ row: running.row, acceptedAt: 0 });
      setStep(running.step);
    }
    return orders && success(rows);
  });
  const reload = firmware.retry;

  const askAboutOrder = useAsk(upgrade?.row.versionKey);
  const isAsking = useRef(false);
  const follow = useCallback(async () => {
    // On a slow line each request would end the one before.
    if (!upgrade || upgrade.acceptedAt === null || isAsking.current) return;
    // At first the service may still answer with the previous order.
    if (getElapsed(upgrade.acceptedAt) < FOLLOWS_EVERY_MS) return;
    const asked = { deviceId: upgrade.row.deviceId, ...silent };
    isAsking.current = true;
    const order = await askAboutOrder(EffectActions.REQUEST_DEVICE_FIRMWARE_UPGRADE_STATE, asked);
    isAsking.current = false;
    if (!order?.isSuccess) return;
    const news = readUpgrade(upgrade.row, order.data);
    if (news === 'unknown') return;
    if (news === 'running') return setStep(order.data.state);
    setUpgrade(null);
    if (news === 'done') reload();
    if (news !== 'none') tell(news === 'done' ? 'upgrade_suc' : 'upgrade_fail');
  }, [upgrade, askAboutOrder, reload]);
  usePolling(follow, upgrade?.acceptedAt == null ? null : FOLLOWS_EVERY_MS);

  const ask = useAsk();
  async function upgradeDevice(row: FirmwareRow) {
    const { deviceId, categoryId, versionId, currentVersion, newestVersion } = row;
    if (!newestVersion || upgrade) return;
    if (currentVersion === newestVersion) return tell('upgrade_tips');
    if (categoryId === null || versionId === null) return tell('upgrade_fail');
    setStep(FirmwareUpgradeState.PREPARING);
    setUpgrade({ row, acceptedAt: null });
    const order = { deviceId, categoryId, versionId, ...withFailureTold };
    const answer = await ask(EffectActions.REQUEST_DEVICE_FIRMWARE_UPGRADE, order);
    if (answer?.isSuccess) return setUpgrade({ row, acceptedAt: Date.now() });
    setUpgrade(null);
    // The order may have begun all the same, or another one is in its way. The list finds either.
    reload();
  }

  return { firmware, busyFirmware: upgrade?.row ?? null, step, upgradeDevice };
}
