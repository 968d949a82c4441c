/*
 * Merges the pictures of all groups into one record, keyed by name, and lists the names that the
 * first screens need. The groups are spread one after another, so the record holds drawing
 * functions and sizes, and no SVG is produced here.
 */
import type { Pictures } from '../picture';
import { brand } from './brand';
import { devices } from './devices';
import { flow } from './flow';
import { guides } from './guides';
import { homes } from './homes';
import { layout } from './layout';
import { menus } from './menu';
import { notices } from './notices';
import { radio } from './radio';
import { smart } from './smart';
import { status } from './status';
import { storage } from './storage';
import { weathers } from './weather';

/**
 * Names have to be unique across the groups: a later spread replaces an earlier entry without any
 * error. The list below contains plain strings, so the compiler doesn't notice when a picture is
 * renamed here but not there.
 */
export const pictures: Pictures = {
  ...brand,
  ...status,
  ...notices,
  ...flow,
  ...weathers,
  ...devices,
  ...radio,
  ...guides,
  ...storage,
  ...smart,
  ...layout,
  ...homes,
  ...menus,
};

/** Pictures of the first screens. All others load later. */
export const firstPictures = [
  'loginBgImg',
  'flowSolarImg',
  'flowBatteryImg',
  'flowLoad1Img',
  'flowGridImg',
  'flowUpsImg',
  'flowGenerationImg',
  'flowSmartloadImg',
  'flowMicroInverterImg',
  'flowInverterImg',
  'launchLogoImg',
  'icon_notice_normal',
  'icon_notice_om',
  'icon_notice_upgrade',
  'sunny',
  'weatherCloudyImg',
  'weatherDrizzleImg',
  'weatherFoggyImg',
  'weatherRainstormImg',
  'weatherSnowImg',
  'weatherSunnyImg',
  'weatherThunderImg',
  'weatherCloudyNightImg',
  'weatherMoonImg',
  'weatherUnknowImg',
  'device_list_empty',
  'noFamilyContentHouse',
  'noFamilyContentShadow',
  'iconRocket',
  'networkErrorImg',
  'plantListEmpyt',
  'quickRefreshRocket',
  'quickRefreshIllu0',
  'quickRefreshIllu1',
];
