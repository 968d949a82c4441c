import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { AppConfig } from '@/config/AppConfig';
import { EffectActions } from '@/config/EffectActions';
import { getCurrentDataCenterKey } from '@/core/dataCenter';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { scaleSize } from '@/core/metrics';
import { navigateByRoot } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { returnResult, useResult } from '@/core/navigation/results';
import { checkAndRequestPermissionForCamera } from '@/core/phone/permissions';
import { PhotoChooseType, type Picture, shrink, takePicture } from '@/core/phone/pictures';
import { pause } from '@/core/session';
import { getPunctuation, listed } from '@/core/values/texts';
import { DeviceType } from '@/domain/device/model/deviceTypes';
import type { DeviceId } from '@/domain/device/model/records';
import type { HouseId } from '@/domain/house/model/records';
import {
  type DrawingRecognition,
  initLayoutDrawingsList,
  type LayoutDrawingPage,
  LayoutDrawingsType,
  parseLayoutDrawingsUrlByDataCenter,
  readDrawingFailure,
} from '@/domain/panel-layout/drawings';
import { withFailureTold } from '@/net/client';
import { useAsk } from '@/store/hooks';
import { waitForEnd } from '@/store/waits';
import { useLeaveGuard } from '@/ui/leaving/useLeaveGuard';
import { openLink } from '@/ui/web/openLink';
import {
  compareWithOthers,
  emptySlot,
  fillSlot,
  isFilled,
  judgeDrawing,
  numberSlots,
  toPhotoParams,
} from './drawingRules';
import { tellUnreadable } from './unreadable';

declare module '@/core/navigation/params' {
  interface RouteParams {
    OpLayoutDrawingsUplaodPage: {
      plantId: HouseId;
      actionType?: LayoutDrawingsType;
      /** The logger that new optimizers are added to. */
      gatewayId?: DeviceId;
      childDeviceType?: string;
      /** The screen that receives the serial numbers when adding in bulk. */
      backTo?: AnyRoute;
    };
  }
}
declare module '@/core/navigation/results' {
  interface RouteResults {
    drawnDevices: { type?: LayoutDrawingsType; deviceSnList: string[]; deviceNewSnList: string[] };
  }
}

/** A photo may hold 48 codes, so it is hardly shrunk. */
const SIZE = { width: scaleSize(3000), height: scaleSize(3000), cropping: false, quality: 0.79 };
const { TAKE_PICTURE } = AppConfig.SCAN_CODE_ACTION;
/** Phones cannot open the camera or album while the list is still closing. */
const OPENING_DELAY_MS = 500;

const FAILURES = {
  NETWORK: (message = i18nt('optimizer_layout_drawing_word_37')) => ({
    title: i18nt('notice_please'),
    message,
  }),
  REFUSED: () => ({
    title: i18nt('optimizer_layout_drawing_word_17'),
    message: `1. ${i18nt('optimizer_layout_drawing_word_18')}\n2. ${i18nt('optimizer_layout_drawing_word_19')}`,
  }),
};

export function useOpLayoutDrawingsUplaodPage() {
  const params = useParams('OpLayoutDrawingsUplaodPage');
  const { plantId, actionType = LayoutDrawingsType.SYSTEM_LAYOUT, gatewayId, backTo } = params;
  const navigation = useNavigation();
  const ask = useAsk(plantId);
  const [slots, setSlots] = useState(initLayoutDrawingsList);
  const latest = useRef(slots);
  latest.current = slots;
  const isDone = useRef(false);
  /** The last photo that was chosen for each slot. */
  const newest = useRef(new Map<number, Picture>()).current;
  const canGoOn = slots.some((slot) => isFilled(slot) && slot.snList.length > 0);
  const template = parseLayoutDrawingsUrlByDataCenter(getCurrentDataCenterKey());

  useLeaveGuard(canGoOn, async (leave) => {
    // Screens above this one return from here when all is done.
    const isAsking = navigation.isFocused() && !isDone.current;
    const question = {
      title: i18nt('optimizer_layout_drawing_word_10'),
      message: i18nt('optimizer_layout_drawing_word_11'),
      confirmText: i18nt('optimizer_layout_drawing_word_15'),
    };
    if (!isAsking || (await HudUtil.ask(question))) leave();
  });

  async function attach({ newSnList }: DrawingRecognition): Promise<boolean> {
    const answer = await waitForEnd(
      ask(EffectActions.REQUEST_ADD_SN_LIST_2_HOUSE, {
        houseId: plantId,
        deviceId: gatewayId!,
        deviceType: params.childDeviceType ?? DeviceType.OPTIMIZER.key,
        deviceSnList: newSnList,
        isShowLoading: false,
        ...withFailureTold,
      }),
    );
    return answer?.isSuccess ?? false;
  }

  /** Whether to keep a drawing; people are asked if something is wrong with it. */
  async function isTaken(found: DrawingRecognition, key: number): Promise<boolean> {
    const objection = judgeDrawing(
      compareWithOthers(found, latest.current, key),
      actionType,
      AppConfig.IS_NEED_OP_NETWORKING && Boolean(gatewayId),
    );
    if (!objection) {
      HudUtil.showToast(i18nt('optimizer_layout_drawing_word_25'));
      return true;
    }
    const { reason, serials, offer } = objection;
    const message = [i18nt(reason), serials && listed(serials)].filter(Boolean).join('\n');
    const title = i18nt('notice_please');
    if (!offer) {
      const confirmText = i18nt('optimizer_layout_drawing_word_24');
      await HudUtil.tell({
        title,
        titleIcon: found.snListCount > 0 ? 'tishi' : 'shibai',
        message,
        confirmText,
      });
      return false;
    }
    const isWanted = await HudUtil.ask({
      title,
      message,
      cancelText: i18nt('optimizer_layout_drawing_word_27'),
      confirmText: i18nt(
        offer === 'ATTACH' ? 'optimizer_layout_drawing_word_28' : 'optimizer_layout_drawing_word_26',
      ),
    });
    return isWanted && (offer === 'ADD' || attach(found));
  }

  const comeBack = () =>
    new Promise<void>((resolve) => {
      if (navigation.isFocused()) return resolve();
      const stop = navigation.addListener('focus', () => {
        stop();
        resolve();
      });
    });

  async function upload(photo: Picture, key: number): Promise<void> {
    newest.set(key, photo);
    const answer = await waitForEnd(
      ask(EffectActions.REQUEST_UPLAOD_RECOGNISE_DRAWINGS, {
        houseId: plantId,
        path: photo.path,
        fileType: photo.mime,
        drawingsIdList: latest.current.filter(isFilled).map(({ id }) => id),
      }),
    );
    // People may look at the preview by now, which is saved as they see it.
    await comeBack();
    if (!answer || newest.get(key) !== photo) return;
    if (answer.isSuccess) {
      if (await isTaken(answer.data, key)) setSlots((now) => fillSlot(now, key, answer.data));
      return;
    }
    const failed = readDrawingFailure(answer);
    if (failed.cause === 'NOT_RECOGNISED') return tellUnreadable();
    const confirmText = i18nt('optimizer_layout_drawing_word_16');
    const question = { ...FAILURES[failed.cause](answer.reason), confirmText };
    if (await HudUtil.ask(question)) await upload(photo, key);
  }

  useResult('photo', async ({ type, imageInfo, otherInfo }) => {
    const { key } = (otherInfo ?? {}) as Partial<LayoutDrawingPage>;
    if (type !== TAKE_PICTURE || !imageInfo?.uri || !key) return;
    // A phone without enough memory for that sends it as it is.
    const whole = { ...imageInfo, path: imageInfo.uri, mime: 'image/jpeg' };
    await upload(await waitForEnd(shrink(imageInfo, SIZE).catch(() => whole)), key);
  });

  async function choose(source: PhotoChooseType, slot: LayoutDrawingPage): Promise<void> {
    await pause(OPENING_DELAY_MS);
    if (source === PhotoChooseType.ALBUM) {
      const picture = await takePicture(source, SIZE);
      if (picture) await upload(picture, slot.key);
    } else if (await checkAndRequestPermissionForCamera()) {
      navigateByRoot('OpTakePicturePage', {
        actionType: TAKE_PICTURE,
        backTo: 'OpLayoutDrawingsUplaodPage',
        otherInfo: slot,
      });
    }
  }

  function show({ key }: LayoutDrawingPage): void {
    const shown = slots.filter(isFilled);
    navigateByRoot('GalleryPage', {
      imageList: shown.map(({ url, page }) => ({ url, name: namePage(page), description: '' })),
      selectIndex: shown.findIndex((slot) => slot.key === key),
      enableImageZoom: true,
      alwaysShowDescription: false,
    });
  }

  async function preview(): Promise<void> {
    const answer = await ask(EffectActions.REQUEST_AUTO_GENERATE_LAYOUT, {
      houseId: plantId,
      drawingsList: toPhotoParams(slots),
    });
    // The request itself tells people when it fails.
    if (!answer?.isSuccess) return;
    const { recognitionResult, physicalInfoDto: layout } = answer.data;
    if (!recognitionResult || !layout?.deviceLayoutGroupInfoList.length) return tellUnreadable();
    navigateByRoot('SystemLayoutPreviewByPic', { plantId, layout });
  }

  function handOver(): void {
    isDone.current = true;
    const filled = slots.filter(isFilled);
    const deviceSnList = filled.flatMap(({ snList }) => snList);
    const deviceNewSnList = filled.flatMap(({ newSnList }) => newSnList);
    returnResult('drawnDevices', { type: actionType, deviceSnList, deviceNewSnList }, backTo);
  }

  return {
    actionType,
    slots,
    canGoOn,
    sort: (sorted: LayoutDrawingPage[]) => setSlots(numberSlots(sorted)),
    choose,
    show,
    remove: ({ key }: LayoutDrawingPage) => setSlots(emptySlot(slots, key)),
    next: actionType === LayoutDrawingsType.SYSTEM_LAYOUT ? preview : handOver,
    /** Not every release has a template. */
    openTemplate: template ? () => openLink({ url: template }) : undefined,
  };
}

/** "Page 3 of the drawing": two texts with the number between them. */
export const namePage = (page: string): string =>
  [i18nt('optimizer_layout_drawing_word_12'), page, i18nt('optimizer_layout_drawing_word_13')].join(
    getPunctuation().blank,
  );
