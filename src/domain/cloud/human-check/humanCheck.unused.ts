import { awscComponentRef } from '@/core/dialogs';
import { appKey, type CheckOptions, endFormerCheck, showSlideVerify } from './humanCheck';

const SCENE_REGISTER = 'nc_register_h5';
const SCENE_OTHER = 'nc_other_h5';

export const showSlideVerify4Register = (options: CheckOptions) =>
  showSlideVerify({ ...options, scene: SCENE_REGISTER, appKey });
export const showSlideVerify4Other = (options: CheckOptions) =>
  showSlideVerify({ ...options, scene: SCENE_OTHER, appKey });

/** Closes an open check. Its caller receives null. */
export function dismissSlideVerify(): void {
  endFormerCheck();
  awscComponentRef.current?.hidden();
}
