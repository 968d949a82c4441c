import AlarmClock from 'lucide-react-native/icons/alarm-clock';
import ArrowLeftRight from 'lucide-react-native/icons/arrow-left-right';
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import Ban from 'lucide-react-native/icons/ban';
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
import Car from 'lucide-react-native/icons/car';
import ChartColumn from 'lucide-react-native/icons/chart-column';
import Check from 'lucide-react-native/icons/check';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import Circle from 'lucide-react-native/icons/circle';
import CirclePlus from 'lucide-react-native/icons/circle-plus';
import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark';
import CircleUserRound from 'lucide-react-native/icons/circle-user-round';
import CircleX from 'lucide-react-native/icons/circle-x';
import Clock from 'lucide-react-native/icons/clock';
import Coins from 'lucide-react-native/icons/coins';
import Compass from 'lucide-react-native/icons/compass';
import Download from 'lucide-react-native/icons/download';
import Flame from 'lucide-react-native/icons/flame';
import Flashlight from 'lucide-react-native/icons/flashlight';
import FlashlightOff from 'lucide-react-native/icons/flashlight-off';
import Frown from 'lucide-react-native/icons/frown';
import Globe from 'lucide-react-native/icons/globe';
import Hand from 'lucide-react-native/icons/hand';
import Heater from 'lucide-react-native/icons/heater';
import History from 'lucide-react-native/icons/history';
import House from 'lucide-react-native/icons/house';
import HousePlug from 'lucide-react-native/icons/house-plug';
import ImageIcon from 'lucide-react-native/icons/image';
import Info from 'lucide-react-native/icons/info';
import Keyboard from 'lucide-react-native/icons/keyboard';
import Layers from 'lucide-react-native/icons/layers';
import Leaf from 'lucide-react-native/icons/leaf';
import Lightbulb from 'lucide-react-native/icons/lightbulb';
import Link from 'lucide-react-native/icons/link';
import LocateFixed from 'lucide-react-native/icons/locate-fixed';
import Mail from 'lucide-react-native/icons/mail';
import MapIcon from 'lucide-react-native/icons/map';
import MapPin from 'lucide-react-native/icons/map-pin';
import Maximize2 from 'lucide-react-native/icons/maximize-2';
import Meh from 'lucide-react-native/icons/meh';
import MessageCircleQuestionMark from 'lucide-react-native/icons/message-circle-question-mark';
import Minimize2 from 'lucide-react-native/icons/minimize-2';
import Minus from 'lucide-react-native/icons/minus';
import Network from 'lucide-react-native/icons/network';
import Pause from 'lucide-react-native/icons/pause';
import Pencil from 'lucide-react-native/icons/pencil';
import Phone from 'lucide-react-native/icons/phone';
import PiggyBank from 'lucide-react-native/icons/piggy-bank';
import Play from 'lucide-react-native/icons/play';
import Plug from 'lucide-react-native/icons/plug';
import Plus from 'lucide-react-native/icons/plus';
import Power from 'lucide-react-native/icons/power';
import RectangleHorizontal from 'lucide-react-native/icons/rectangle-horizontal';
import RectangleVertical from 'lucide-react-native/icons/rectangle-vertical';
import Rocket from 'lucide-react-native/icons/rocket';
import Satellite from 'lucide-react-native/icons/satellite';
import ScanLine from 'lucide-react-native/icons/scan-line';
import Search from 'lucide-react-native/icons/search';
import Settings from 'lucide-react-native/icons/settings';
import Share2 from 'lucide-react-native/icons/share-2';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import Signal from 'lucide-react-native/icons/signal';
import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal';
import Smartphone from 'lucide-react-native/icons/smartphone';
import Smile from 'lucide-react-native/icons/smile';
import Snowflake from 'lucide-react-native/icons/snowflake';
import SolarPanel from 'lucide-react-native/icons/solar-panel';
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
import UserRoundCog from 'lucide-react-native/icons/user-round-cog';
import UtilityPole from 'lucide-react-native/icons/utility-pole';
import WandSparkles from 'lucide-react-native/icons/wand-sparkles';
import Wifi from 'lucide-react-native/icons/wifi';
import WifiLow from 'lucide-react-native/icons/wifi-low';
import WifiOff from 'lucide-react-native/icons/wifi-off';
import X from 'lucide-react-native/icons/x';
import Zap from 'lucide-react-native/icons/zap';
import ZoomIn from 'lucide-react-native/icons/zoom-in';
import ZoomOut from 'lucide-react-native/icons/zoom-out';
import type { IconComponent } from './ownIcons';
import { Bolt, Celsius, CheckedMark, Comma, Fahrenheit, Inverter, Point } from './ownIcons';

/** Icons of all other screens, by the names used in tables and screens. */
export const moreIcons = {
  // Moving about
  'right-into': ChevronRight,
  youjiantou: ArrowRight,
  spinner1zhankai: ChevronDown,
  'spinner-xia': ChevronDown,
  spinner1shouqi: ChevronUp,
  'spinner-shang': ChevronUp,
  'side-screen': Maximize2,
  exit_screen: Minimize2,
  xiala: ChevronDown,
  xiala1: ChevronDown,

  // Doing something
  addgray: Plus,
  blueadd: CirclePlus,
  tianjiablack: Plus,
  tianjiaricheng: CirclePlus,
  'Abb-bliue': CirclePlus,
  'img-del': CircleX,
  more_add: Plus,
  bianji2: Pencil,
  bianji3: Pencil,
  bianji4: Pencil,
  jiebang: Trash2,
  delete: Trash2,
  shanchu: Trash2,
  shanchu21: Trash2,
  'delete-red': Trash2,
  quxiaogongxiang: Unlink,
  tianjiarenyuan: UserPlus,
  saoma: ScanLine,
  saoma1: ScanLine,
  kaishi: Play,
  zanting: Pause,
  'a-NavigationBar-setting': Settings,
  'a-NavigationBar-tongji': ChartColumn,
  parameter: SlidersHorizontal,
  yuanchengkongzhi: SlidersHorizontal,
  dianbiaopeizhi: Settings,
  control: Cable,
  augment: Plus,
  decrease: Minus,
  add1: Plus,
  close: X,
  seek: Search,
  bianji: Pencil,
  redact: Pencil,
  bound: Link,
  Uion: Link,
  unbind: Unlink,
  serial: Cable,
  'direction-longitudinal': RectangleVertical,
  'direction-cross': RectangleHorizontal,
  change: ArrowLeftRight,
  logout_switch: ArrowLeftRight,
  'light-on': Flashlight,
  'light-off': FlashlightOff,
  dianlaing: Flashlight,
  shuruSN1: Keyboard,
  saomatupian: ImageIcon,
  peizhi: Settings,
  Group: SlidersHorizontal,
  firmware_upgrade: Download,

  // Choosing
  Choose: Check,
  choose3: CheckedMark,
  check2: CheckedMark,
  checkon: CheckedMark,
  unselected: Circle,
  'cannot-be-selected': Ban,
  kaiguankaiqilanse: ToggleRight,
  'a-kaiguan-kaiqijinyong': ToggleRight,
  kaiguanguanbihuise: ToggleLeft,
  'kaiguan-guanbi': ToggleLeft,
  Select: Circle,
  selected: CheckedMark,
  'checkon-dis': CheckedMark,
  'kaiguan-jinyong': ToggleLeft,

  // Saying how things are
  'sucess-stepbar': CheckedMark,
  'about-fill': Info,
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
  'equip-offline': WifiOff,
  question: CircleQuestionMark,
  indicator: Info,
  shbeixiangqing: Info,
  chenggong2: CheckedMark,
  'sucess-change': CheckedMark,
  wifi: Wifi,
  signal: Signal,

  // People and signing in
  yx: Mail,
  morentouxiang: CircleUserRound,
  sj: Smartphone,
  renyuan: UserRound,
  guanlirenyuan: UserRoundCog,
  biaoqing: Smile,
  biaoqing2: Meh,
  biaoqing1: Frown,

  // Menu and settings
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

  // Permissions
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
  'map-moren': LocateFixed,
  roadmap: MapIcon,
  'map-weixing': Satellite,
  hybrid: Layers,
  'a-map-fangda1': ZoomIn,
  'map-suoxiao': ZoomOut,
  'login-diqu': Globe,
  dingwei2: MapPin,
  shijian: Clock,
  Schedule1: CalendarDays,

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
  fast: Rocket,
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
  fangwu: House,
  'jiating-x': House,
  'solor-x': SolarPanel,
  'dianwang-x': UtilityPole,
  'dianchi-detail': Battery,
  'socket-x': Plug,
  appliance: Lightbulb,
  'optimizer-old': Inverter,
  'optimizer-new': Inverter,
  charge: Bolt,
  car: Car,
  icon: BatteryCharging,
  rifadianliang: Sun,
  meirifadianliang: Sun,
  zongfadianliang: Sun,
  ribingwangliang: UtilityPole,
  riyongdianliang1: HousePlug,
  rigoudianliang: Download,
  profit: Coins,
  hunhemoshi: Layers,
  hunhemoshi2: Layers,
  zhileng: Snowflake,
  zhire: Flame,
  zidong: WandSparkles,
  guanbi1: Power,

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
  Planted: Trees,
} satisfies Record<string, IconComponent>;
