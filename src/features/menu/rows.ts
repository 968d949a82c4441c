import { EventNameType } from '@/config/EventNameType';
import { getCurrentLanguage, i18nt, interpolate, parseLanguageDesc } from '@/core/i18n';
import type { PlainRoute } from '@/core/navigation/params';
import { getVersionNameWithV } from '@/core/phone/appInfo';
import type { IconName } from '@/ui/icons/icons';

export interface MenuRow {
  route: PlainRoute;
  icon: IconName;
  getTitle(): string;
  /** Current value of the setting, if it is one word. */
  getValue?(): string;
  event?: EventNameType;
  /** Needs a current house. Without one, people are told so. */
  isOfHouse?: boolean;
}

export const houseRows: MenuRow[] = [
  {
    route: 'FamilySettingPage',
    icon: 'jiatingshezhi',
    getTitle: () => i18nt('account_text5'),
    event: EventNameType.MINE_HOSET_TEXT,
  },
  {
    route: 'FamilySharePage',
    icon: 'gongxiang',
    getTitle: () => i18nt('account_text43'),
    event: EventNameType.MINE_SHARE_TEXT,
    isOfHouse: true,
  },
  {
    route: 'FamilyDeviceTopologyPage',
    icon: 'equip',
    getTitle: () => i18nt('family_device_topology'),
    event: EventNameType.MINE_DEVICE_TEXT,
    isOfHouse: true,
  },
];

export const serviceRows: MenuRow[] = [
  {
    route: 'DisplaySettingPage',
    icon: 'xianshishezhi',
    getTitle: () => i18nt('menu_set_5'),
    event: EventNameType.MINE_PREFER_TEXT,
  },
  {
    route: 'LanugageAreaPage',
    icon: 'wangluopeizhi',
    getTitle: () => i18nt('account_text41'),
    getValue: () => parseLanguageDesc(getCurrentLanguage()),
    event: EventNameType.MINE_LARE_TEXT,
  },
  { route: 'AlarmNotifySettingsPage', icon: 'tongzhi1', getTitle: () => i18nt('alarm_notify_set_0') },
  {
    route: 'ProblemFeedbackPage',
    icon: 'problem-help',
    getTitle: () => i18nt('menu_service_5'),
    event: EventNameType.MINE_FEEDBACK_TEXT,
  },
  {
    route: 'AboutPage',
    icon: 'guanyu',
    getTitle: () => interpolate(i18nt('menu_about_1'), i18nt('app_name')),
    getValue: getVersionNameWithV,
    event: EventNameType.MINE_ABOUT_TEXT,
  },
];
