import AlarmClock from 'lucide-react-native/icons/alarm-clock';
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import Battery from 'lucide-react-native/icons/battery';
import BatteryCharging from 'lucide-react-native/icons/battery-charging';
import BatteryFull from 'lucide-react-native/icons/battery-full';
import BatteryMedium from 'lucide-react-native/icons/battery-medium';
import BatteryWarning from 'lucide-react-native/icons/battery-warning';
import Bell from 'lucide-react-native/icons/bell';
import Bluetooth from 'lucide-react-native/icons/bluetooth';
import BluetoothConnected from 'lucide-react-native/icons/bluetooth-connected';
import BluetoothSearching from 'lucide-react-native/icons/bluetooth-searching';
import Cable from 'lucide-react-native/icons/cable';
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import Camera from 'lucide-react-native/icons/camera';
import ChartColumn from 'lucide-react-native/icons/chart-column';
import ChartNoAxesColumn from 'lucide-react-native/icons/chart-no-axes-column';
import Check from 'lucide-react-native/icons/check';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import Circle from 'lucide-react-native/icons/circle';
import CircleAlert from 'lucide-react-native/icons/circle-alert';
import CirclePlus from 'lucide-react-native/icons/circle-plus';
import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark';
import CircleUserRound from 'lucide-react-native/icons/circle-user-round';
import CircleX from 'lucide-react-native/icons/circle-x';
import Clock from 'lucide-react-native/icons/clock';
import Coins from 'lucide-react-native/icons/coins';
import Compass from 'lucide-react-native/icons/compass';
import Download from 'lucide-react-native/icons/download';
import Ellipsis from 'lucide-react-native/icons/ellipsis';
import Eye from 'lucide-react-native/icons/eye';
import EyeOff from 'lucide-react-native/icons/eye-off';
import Globe from 'lucide-react-native/icons/globe';
import Hand from 'lucide-react-native/icons/hand';
import Heater from 'lucide-react-native/icons/heater';
import History from 'lucide-react-native/icons/history';
import House from 'lucide-react-native/icons/house';
import HousePlug from 'lucide-react-native/icons/house-plug';
import ImageIcon from 'lucide-react-native/icons/image';
import Info from 'lucide-react-native/icons/info';
import Layers from 'lucide-react-native/icons/layers';
import Leaf from 'lucide-react-native/icons/leaf';
import Lightbulb from 'lucide-react-native/icons/lightbulb';
import LoaderCircle from 'lucide-react-native/icons/loader-circle';
import LocateFixed from 'lucide-react-native/icons/locate-fixed';
import Lock from 'lucide-react-native/icons/lock';
import Mail from 'lucide-react-native/icons/mail';
import MapIcon from 'lucide-react-native/icons/map';
import MapPin from 'lucide-react-native/icons/map-pin';
import Maximize2 from 'lucide-react-native/icons/maximize-2';
import MessageCircleQuestionMark from 'lucide-react-native/icons/message-circle-question-mark';
import Minimize2 from 'lucide-react-native/icons/minimize-2';
import Network from 'lucide-react-native/icons/network';
import Pause from 'lucide-react-native/icons/pause';
import Pencil from 'lucide-react-native/icons/pencil';
import Phone from 'lucide-react-native/icons/phone';
import PiggyBank from 'lucide-react-native/icons/piggy-bank';
import Play from 'lucide-react-native/icons/play';
import Plus from 'lucide-react-native/icons/plus';
import RefreshCw from 'lucide-react-native/icons/refresh-cw';
import Satellite from 'lucide-react-native/icons/satellite';
import ScanLine from 'lucide-react-native/icons/scan-line';
import Search from 'lucide-react-native/icons/search';
import Settings from 'lucide-react-native/icons/settings';
import Share2 from 'lucide-react-native/icons/share-2';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal';
import Smartphone from 'lucide-react-native/icons/smartphone';
import Sun from 'lucide-react-native/icons/sun';
import Tent from 'lucide-react-native/icons/tent';
import ToggleLeft from 'lucide-react-native/icons/toggle-left';
import ToggleRight from 'lucide-react-native/icons/toggle-right';
import Trash2 from 'lucide-react-native/icons/trash-2';
import Trees from 'lucide-react-native/icons/trees';
import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import Unlink from 'lucide-react-native/icons/unlink';
import UserPlus from 'lucide-react-native/icons/user-plus';
import UserRound from 'lucide-react-native/icons/user-round';
import UtilityPole from 'lucide-react-native/icons/utility-pole';
import WandSparkles from 'lucide-react-native/icons/wand-sparkles';
import Wifi from 'lucide-react-native/icons/wifi';
import WifiLow from 'lucide-react-native/icons/wifi-low';
import WifiOff from 'lucide-react-native/icons/wifi-off';
import X from 'lucide-react-native/icons/x';
import Zap from 'lucide-react-native/icons/zap';
import ZoomIn from 'lucide-react-native/icons/zoom-in';
import ZoomOut from 'lucide-react-native/icons/zoom-out';
import type { IconComponent } from './ownGlyphs';
import { Celsius, CheckedMark, Comma, Fahrenheit, Inverter, Point } from './ownGlyphs';

/** The picture of each glyph name that tables and screens use. */
export const glyphs = {
  // The tabs
  'tab-home': House,
  'tab-device': Inverter,
  'tab-report': ChartNoAxesColumn,
  'tab-menu': UserRound,

  // Moving about
  fanhui: ChevronLeft,
  huisejiantou1: ChevronRight,
  heisejiantou1: ChevronRight,
  'right-into': ChevronRight,
  youjiantou: ArrowRight,
  sppinerzhankai: ChevronDown,
  spinner1zhankai: ChevronDown,
  'spinner-xia': ChevronDown,
  xialaijiantou: ChevronDown,
  spinner1shouqi: ChevronUp,
  'spinner-shang': ChevronUp,
  'side-screen': Maximize2,
  exit_screen: Minimize2,
  'meanu-dot': Ellipsis,

  // Doing something
  'Add-shebei': Plus,
  addgray: Plus,
  blueadd: CirclePlus,
  tianjiablack: Plus,
  tianjiaricheng: CirclePlus,
  'Abb-bliue': CirclePlus,
  close1: X,
  cancel: CircleX,
  'img-del': CircleX,
  search: Search,
  more_add: Plus,
  bianji2: Pencil,
  bianji3: Pencil,
  bianji4: Pencil,
  jiebang: Trash2,
  shanchu: Trash2,
  shanchu21: Trash2,
  'delete-red': Trash2,
  quxiaogongxiang: Unlink,
  tianjiarenyuan: UserPlus,
  saoma: ScanLine,
  saoma1: ScanLine,
  kaishi: Play,
  zanting: Pause,
  'a-refeshtime': RefreshCw,
  loading1: LoaderCircle,
  'a-NavigationBar-setting': Settings,
  'a-NavigationBar-tongji': ChartColumn,
  parameter: SlidersHorizontal,
  yuanchengkongzhi: SlidersHorizontal,
  dianbiaopeizhi: Settings,
  control: Cable,

  // Choosing
  danxuan: Check,
  Choose: Check,
  choose3: CheckedMark,
  check2: CheckedMark,
  checkon: CheckedMark,
  'danxuankuang-zhong': CheckedMark,
  checkoff: Circle,
  'danxuankuang-wei': Circle,
  unselected: Circle,
  kaiguankaiqilanse: ToggleRight,
  'a-kaiguan-kaiqijinyong': ToggleRight,
  kaiguanguanbihuise: ToggleLeft,
  'kaiguan-guanbi': ToggleLeft,

  // Saying how things are
  Subtract: CheckedMark,
  'sucess-stepbar': CheckedMark,
  shibai: CircleX,
  tishi: CircleAlert,
  tishi1: Info,
  'about-fill': Info,
  Question: CircleQuestionMark,
  alert: TriangleAlert,
  tongzhi: Bell,
  tixing: Lightbulb,
  Alarm: Bell,
  'equip-alarm': TriangleAlert,
  'alert-caution': TriangleAlert,
  'alert-safety': ShieldCheck,
  verify: ShieldCheck,
  online2: Wifi,
  'on-line': Wifi,
  'communicate-normal': Wifi,
  'communicate-part-offline': WifiLow,
  'communicate-access': Cable,
  jieruzhong: Cable,
  offlline: WifiOff,
  'equip-offline': WifiOff,

  // People and signing in
  'login-youxiang': Mail,
  yx: Mail,
  'login-shoujihao': Smartphone,
  'login-zhanghu': UserRound,
  'login-mima': Lock,
  yincangmima: EyeOff,
  dakaimima: Eye,
  morentouxiang: CircleUserRound,

  // The menu and its settings
  jiatingshezhi: House,
  gongxiang: Share2,
  equip: Network,
  'SmartMeter-detail': Network,
  tariffs_auto: Coins,
  xianshishezhi: SlidersHorizontal,
  wangluopeizhi: Globe,
  tongzhi1: Bell,
  'problem-help': MessageCircleQuestionMark,
  guanyu: Info,
  dian: Point,
  dou: Comma,

  // What the phone allows
  weizhi2: MapPin,
  shexiangtou: Camera,
  duqu: ImageIcon,
  xieru: Download,
  lanya: Bluetooth,
  dianhua1: Phone,
  bluetooth_scanning: BluetoothSearching,
  bluetooth_connection: BluetoothConnected,

  // Time and place
  rili: CalendarDays,
  rili1: CalendarDays,
  timegray: Clock,
  dingwei1: LocateFixed,
  zhinanzhen: Compass,
  map: MapIcon,
  'map-moren': MapIcon,
  roadmap: MapIcon,
  'map-weixing': Satellite,
  hybrid: Layers,
  'a-map-fangda1': ZoomIn,
  'map-suoxiao': ZoomOut,

  // Energy
  shandian: Zap,
  chongdian: BatteryCharging,
  'a-batteryblue1': BatteryCharging,
  rifangdianliang: BatteryMedium,
  kongxian: Battery,
  weizhizhuangtai: BatteryWarning,
  chongdiandingshi: AlarmClock,
  chongdianjilu: History,
  'heat-power': Heater,
  'moshi-youxianziyong': Sun,
  'moshi-dianfeiyouhua': PiggyBank,
  'moshi-bianxiemoshi': Tent,
  shenqianmoshi1: PiggyBank,
  shengqianmoshi2: PiggyBank,
  zifaziyong1: Sun,
  zifaziyong2: Sun,
  dianlimoshi1: BatteryFull,
  dianlimoshi2: BatteryFull,
  'mode-manual': Hand,
  'mode-auto': WandSparkles,
  'mode-scan': ScanLine,
  celsius: Celsius,
  fahrenheit: Fahrenheit,

  // Totals
  today_gen: Sun,
  today_con: HousePlug,
  days_cumu: CalendarDays,
  gene_cumu: Sun,
  elec_cumu: HousePlug,
  buy_cumu: Download,
  grid_cumu: UtilityPole,
  proceed_cumu: Coins,
  co2_cumu: Leaf,
  'a-COReduction': Leaf,
  tree_cumu: Trees,
} satisfies Record<string, IconComponent>;
export type GlyphName = keyof typeof glyphs;
