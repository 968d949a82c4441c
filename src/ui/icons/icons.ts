import ChartNoAxesColumn from 'lucide-react-native/icons/chart-no-axes-column';
import Check from 'lucide-react-native/icons/check';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Circle from 'lucide-react-native/icons/circle';
import CircleAlert from 'lucide-react-native/icons/circle-alert';
import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark';
import CircleX from 'lucide-react-native/icons/circle-x';
import Ellipsis from 'lucide-react-native/icons/ellipsis';
import Eye from 'lucide-react-native/icons/eye';
import EyeOff from 'lucide-react-native/icons/eye-off';
import House from 'lucide-react-native/icons/house';
import Info from 'lucide-react-native/icons/info';
import LoaderCircle from 'lucide-react-native/icons/loader-circle';
import Lock from 'lucide-react-native/icons/lock';
import Mail from 'lucide-react-native/icons/mail';
import Plus from 'lucide-react-native/icons/plus';
import RefreshCw from 'lucide-react-native/icons/refresh-cw';
import Search from 'lucide-react-native/icons/search';
import Smartphone from 'lucide-react-native/icons/smartphone';
import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import UserRound from 'lucide-react-native/icons/user-round';
import WifiOff from 'lucide-react-native/icons/wifi-off';
import X from 'lucide-react-native/icons/x';
import type { moreIcons } from './moreIcons';
import type { IconComponent } from './ownIcons';
import { CheckedMark, Inverter } from './ownIcons';

/** Icons of the first screens, by the names used in tables and screens. */
const firstIcons = {
  // Tabs
  'tab-home': House,
  'tab-device': Inverter,
  'tab-report': ChartNoAxesColumn,
  'tab-menu': UserRound,

  // Navigation
  fanhui: ChevronLeft,
  huisejiantou1: ChevronRight,
  heisejiantou1: ChevronRight,
  sppinerzhankai: ChevronDown,
  xialaijiantou: ChevronDown,
  'meanu-dot': Ellipsis,

  // Actions
  'Add-shebei': Plus,
  close1: X,
  cancel: CircleX,
  search: Search,
  'a-refeshtime': RefreshCw,
  loading1: LoaderCircle,

  // Choices
  danxuan: Check,
  'danxuankuang-zhong': CheckedMark,
  checkoff: Circle,
  'danxuankuang-wei': Circle,

  // States
  Subtract: CheckedMark,
  shibai: CircleX,
  tishi: CircleAlert,
  tishi1: Info,
  Question: CircleQuestionMark,
  alert: TriangleAlert,
  offlline: WifiOff,

  // People and sign-in
  'login-youxiang': Mail,
  'login-shoujihao': Smartphone,
  'login-zhanghu': UserRound,
  'login-mima': Lock,
  yincangmima: EyeOff,
  dakaimima: Eye,
} satisfies Record<string, IconComponent>;

export type IconName = keyof typeof firstIcons | keyof typeof moreIcons;
export const icons: Partial<Record<IconName, IconComponent>> = { ...firstIcons };

/** Adds all other icons, which no first screen needs. */
export const loadMoreIcons = async () => Object.assign(icons, (await import('./moreIcons')).moreIcons);
