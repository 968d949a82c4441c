import { ApiConfig } from '@/config/ApiConfig';
import { readFormFile } from '@/core/phone/formFile';
import { toRecord, toText } from '@/core/values/json';
import { postFile } from '@/net/client';
import type { FailureHooks } from '@/store/effects';

const IMAGE_TYPES: Record<string, string | undefined> = {
  png: 'image/png',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  gif: 'image/gif',
  bmp: 'image/bmp',
};

/**
 * Returns the name for an uploaded picture: the given one if it has text before its dot, else the last part of
 * the path. Blob addresses of browsers contain no name.
 */
export function nameImage(path: string, fileName = ''): string {
  if (fileName.indexOf('.') > 0) return fileName;
  const slash = path.lastIndexOf('/');
  const isNamed = slash > 0 && !/^(data|blob):/.test(path);
  return (isNamed && path.slice(slash + 1)) || `${Date.now()}.jpg`;
}

export const findImageType = (name: string): string => {
  const dot = name.lastIndexOf('.');
  return (dot > 0 && IMAGE_TYPES[name.slice(dot + 1).toLowerCase()]) || 'image/jpeg';
};

export interface ImageFile {
  path: string;
  fileName?: string;
  fileType?: string;
}

const toStoredImage = (answer: unknown): { url: string } => {
  const url = toText(toRecord(answer)['url']);
  if (!url) throw new TypeError("Unexpected answer in place of a picture's address");
  return { url };
};

/** Returns the address of the picture. */
export async function uploadImage({ path, fileName, fileType, ...hooks }: ImageFile & FailureHooks) {
  const name = nameImage(path, fileName);
  const body = new FormData();
  body.append('file', await readFormFile(path, name, fileType || findImageType(name)));
  return postFile({
    url: `${ApiConfig.NGINX.STORE}/v2/uploadObject`,
    body,
    dataTransformer: toStoredImage,
    ...hooks,
  });
}
