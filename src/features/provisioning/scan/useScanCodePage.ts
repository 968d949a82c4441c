import { StackActions, useIsFocused, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { AppConfig } from '@/config/AppConfig';
import { addFirebaseLogEvent } from '@/core/analytics';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { checkIsNeedShowLocalModeUpdateTips, saveHasShowLocalModeUpdateTips } from '@/core/localFlags';
import { navigateByRoot } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { readCodeInPicture } from '@/core/phone/codes';
import { checkAndRequestPermissionForGallery, checkCameraPermission } from '@/core/phone/permissions';
import { openImagePicker } from '@/core/phone/pictures';
import { useOnShow } from '@/core/useOnShow';
import { parseGatewaySnAndPwdFromScanResult } from '@/domain/device/model/gateways';
import { useTorch } from '@/ui/camera/useTorch';
import { useIsCovered } from '@/ui/page/Covered';
import { type LabelParams, useLabelAction } from '../add/useLabelAction';
import { createReadLock } from './readLock';

declare module '@/core/navigation/params' {
  interface RouteParams {
    /** `actionType`: purpose of the scan, a `SCAN_CODE_ACTION`. */
    ScanCodePage: LabelParams & { actionType?: number };
  }
}

const { ADD_DEVICE, OBTAIN_SN_ONLY, LOCAL_MODE } = AppConfig.SCAN_CODE_ACTION;
/** Bar codes are unreadable in smaller pictures. */
const PICTURE = { width: 1600, height: 1600, cropping: false };

/** Shows news about the local connection, once per phone, before the camera opens. */
function useLocalModeNews(purpose: number) {
  const [isShown, setShown] = useState<boolean | null>(purpose === LOCAL_MODE ? null : false);
  useEffect(() => {
    if (purpose !== LOCAL_MODE) return;
    void checkIsNeedShowLocalModeUpdateTips().then((isDue) => {
      if (isDue) void saveHasShowLocalModeUpdateTips();
      setShown(isDue);
    });
  }, [purpose]);
  return { isShown, close: () => setShown(false) };
}

export function useScanCodePage() {
  const { actionType: purpose = ADD_DEVICE, ...params } = useParams('ScanCodePage');
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const isCovered = useIsCovered();
  const news = useLocalModeNews(purpose);
  const act = useLabelAction(purpose, params);
  const [lock] = useState(() => createReadLock());
  const { isTorchOn, setTorchOn, missTorch } = useTorch();
  const [canFilm, setCanFilm] = useState<boolean | null>(null);

  // The camera permission may have been granted in the phone's settings meanwhile.
  useOnShow(
    useCallback(() => {
      lock.forget();
      void checkCameraPermission().then(setCanFilm);
    }, [lock]),
  );

  const actOn = (text: string) => {
    const { loggerSn, loggerPwd } = parseGatewaySnAndPwdFromScanResult(text);
    return act({ deviceSn: loggerSn, devicePassword: loggerPwd });
  };

  async function readPicture(): Promise<void> {
    addFirebaseLogEvent('house_add_image1_btn');
    setTorchOn(false);
    await checkAndRequestPermissionForGallery();
    const picture = await openImagePicker(PICTURE);
    if (!picture) return;
    const text = await readCodeInPicture(picture.path);
    if (!text) return HudUtil.showToast(i18nt('scan_qr_code_6'));
    await actOn(text);
  }

  const isFilming = isFocused && canFilm === true && news.isShown === false;
  const toggleTorch = () => {
    addFirebaseLogEvent('house_add_light1_btn');
    setTorchOn(!isTorchOn);
  };
  return {
    purpose,
    isFilming,
    isCameraMissing: canFilm === false,
    missCamera: () => setCanFilm(false),
    news,
    read: (text: string) => (isCovered ? lock.hold(text) : void lock.read(text, () => actOn(text))),
    isTorchOn,
    missTorch,
    /** Without the camera there is no light. */
    toggleTorch: isFilming ? toggleTorch : undefined,
    type:
      purpose === OBTAIN_SN_ONLY
        ? undefined
        : () => {
            addFirebaseLogEvent('house_add_insn1_btn');
            navigateByRoot('InputSnPage', { ...params, actionType_: purpose });
          },
    // If people cancel or choose an unreadable photo, the camera continues.
    openPhotos: () => lock.run(() => readPicture().catch(() => HudUtil.showToast(i18nt('scan_qr_code_6')))),
    help: () => navigation.dispatch(StackActions.push('QRCodeHelpPage')),
  };
}
