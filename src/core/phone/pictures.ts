// Not loaded late: browsers open the file chooser only within a second of the tap.
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { type ImagePickerAsset, launchCameraAsync, launchImageLibraryAsync } from 'expo-image-picker';
import { HudUtil } from '../hud';
import { i18nt, type TextKey } from '../i18n';
import { pause } from '../session';
import { checkAndRequestPermissionForGallery, checkAndRequestPermissionForTakePhoto } from './permissions';

export interface Picture {
  /** Address of the file on the phone or in the browser. */
  path: string;
  /** MIME type. */
  mime: string;
  width: number;
  height: number;
}

export interface PictureOptions {
  /** Maximum size. Smaller pictures are never enlarged. */
  width?: number;
  height?: number;
  /** Crops to the proportions of that size. Some phones let the user choose the section. */
  cropping?: boolean;
  /** From 0 to 1. */
  quality?: number;
}

interface Size {
  width: number;
  height: number;
}

/** Returns the part of a picture to keep, and the size to draw it in. */
export function fitPicture(picture: Size, { width, height, cropping }: Size & { cropping: boolean }) {
  const ratio = width / height;
  const kept = cropping
    ? {
        width: Math.min(picture.width, Math.round(picture.height * ratio)),
        height: Math.min(picture.height, Math.round(picture.width / ratio)),
      }
    : { width: picture.width, height: picture.height };
  const scale = Math.min(1, width / kept.width, height / kept.height);
  return {
    crop: {
      originX: Math.floor((picture.width - kept.width) / 2),
      originY: Math.floor((picture.height - kept.height) / 2),
      ...kept,
    },
    size: { width: Math.round(kept.width * scale), height: Math.round(kept.height * scale) },
  };
}

export async function shrink(
  asset: Pick<ImagePickerAsset, 'uri' | 'width' | 'height' | 'mimeType'>,
  options: Required<PictureOptions>,
): Promise<Picture> {
  const { crop, size } = fitPicture(asset, options);
  const drawn = await ImageManipulator.manipulate(asset.uri).crop(crop).resize(size).renderAsync();
  // Only PNG keeps transparency.
  const isPng = asset.mimeType === 'image/png';
  const format = isPng ? SaveFormat.PNG : SaveFormat.JPEG;
  const { uri } = await drawn.saveAsync({ format, compress: options.quality });
  return { path: uri, mime: isPng ? 'image/png' : 'image/jpeg', ...size };
}

/** Null when the user gives up. */
async function take(
  launch: typeof launchCameraAsync,
  { width = 800, height = 800, cropping = true, quality = 0.9 }: PictureOptions,
): Promise<Picture | null> {
  const { assets } = await launch({
    mediaTypes: ['images'],
    allowsEditing: cropping,
    aspect: [width, height],
    quality: 1,
  });
  return assets?.[0] ? shrink(assets[0], { width, height, cropping, quality }) : null;
}

export const openCamera = (options: PictureOptions): Promise<Picture | null> =>
  take(launchCameraAsync, options);
export const openImagePicker = (options: PictureOptions): Promise<Picture | null> =>
  take(launchImageLibraryAsync, options);

export const PhotoChooseType = {
  CAMERA: { key: 1, value: 'camera', title: 'account_text16' },
  ALBUM: { key: 2, value: 'album', title: 'account_text17' },
} as const satisfies Record<string, { key: number; value: string; title: TextKey }>;
export type PhotoChooseType = (typeof PhotoChooseType)[keyof typeof PhotoChooseType];

const ROADS = {
  camera: { checkPermission: checkAndRequestPermissionForTakePhoto, open: openCamera },
  album: { checkPermission: checkAndRequestPermissionForGallery, open: openImagePicker },
};

/** Waits until the list has closed: phones cannot open the camera over a closing view. */
const OPENING_DELAY_MS = 500;

/** Null without permission, when the user gives up, and for a file that is no picture after all. */
export async function takePicture(
  { value }: PhotoChooseType,
  options: PictureOptions,
): Promise<Picture | null> {
  const { checkPermission, open } = ROADS[value];
  if (!(await checkPermission())) return null;
  return open(options).catch(() => {
    HudUtil.showToast(i18nt('file_type_tips'));
    return null;
  });
}

/** Offers camera and album, and passes on the picture if people take one. */
export function choosePicture(
  options: PictureOptions & { onChoose?(source: PhotoChooseType): void; onPicked(picture: Picture): void },
): void {
  const pick = async (source: PhotoChooseType) => {
    await pause(OPENING_DELAY_MS);
    const picture = await takePicture(source, options);
    if (picture) options.onPicked(picture);
  };
  HudUtil.updateSheet({
    list: Object.values(PhotoChooseType).map((source) => ({
      id: source.key,
      title: i18nt(source.title),
      source,
    })),
    pickedCallback({ source }) {
      options.onChoose?.(source);
      void pick(source);
    },
  });
}
