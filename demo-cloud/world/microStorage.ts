import type { Device } from './devices';
import { batteryState, type Category, category, choice, field, outside, soc, type View } from './fields';
import { settingOf } from './orders';
import type { Flows } from './plant';
import { plannedHours, planSettings } from './strategies';

const setting = (code: string, en: string, zh: string, unit = '') =>
  field(code, en, zh, unit, ({ device, time }) => settingOf(device, code, time));

/** Plan of the day, which the unit takes from its weekly plan. */
const planned = (code: number, en: string, zh: string, unit = '') =>
  field(
    String(code),
    en,
    zh,
    unit,
    ({ house, device, time }) => planSettings(plannedHours(house, device, time))[code],
  );

const hours = Array.from({ length: 24 }, (_, hour) => hour);
const clock = (hour: number) => `${String(hour).padStart(2, '0')}:00`;

/** Flows through a unit: power of its own panels, of its battery, and its exchange with the house. */
export function through({ source }: Device, flows: Flows) {
  const { battery = 0, inputs = [] } = source && 'battery' in source ? source : {};
  const solar = inputs.reduce((sum, each) => sum + (flows.panels[each] ?? 0), 0);
  const charge = flows.charges[battery] ?? 0;
  const discharge = flows.discharges[battery] ?? 0;
  const given = solar + flows.generator + discharge - charge;
  return {
    solar,
    charge,
    discharge,
    /** From the generator, or from the house if the battery needs more than the sun gives. */
    input: flows.generator + Math.max(0, -given),
    output: Math.max(0, given),
  };
}
const now = ({ device, flows }: View) => through(device, flows);
const today = (view: View) => through(view.device, view.today);
const output = (view: View) => now(view).output;
const isFrosty = (view: View) => outside(view) < 0;

/** An all-in-one unit: solar input, battery, generator input and two outlets. */
export const microStorage: Category[] = [
  category(
    'electric',
    'Live data',
    '实时数据',
    field('1500', 'Solar power', '光伏功率', 'W', (v) => now(v).solar),
    field('2101', 'AC input power', '交流输入功率', 'W', (v) => now(v).input),
    field('2102', 'AC output power 1', '交流输出功率1', 'W', (v) => Math.round(output(v) * 0.7)),
    field('2103', 'AC output power 2', '交流输出功率2', 'W', (v) => output(v) - Math.round(output(v) * 0.7)),
    field('5000', 'Consumption power', '用电功率', 'W', output),
    field('APo_t1', 'Total AC output power', '交流输出总功率', 'W', output),
  ),
  category(
    'battery',
    'Battery',
    '电池',
    field('6000', 'Battery power', '电池功率', 'W', (v) => now(v).charge + now(v).discharge),
    field('6001', 'Battery state', '电池状态', '', batteryState),
    field('6002', 'State of charge', '荷电状态', '%', soc),
    field('7121', 'Heating', '加热', '', (v) =>
      isFrosty(v) ? choice('1000', 'On', '开') : choice('1001', 'Off', '关'),
    ),
  ),
  category(
    'energy',
    'Energy',
    '电量',
    field('1502', 'Daily production', '日发电量', 'kWh', (v) => today(v).solar),
    field('5001', 'Daily consumption', '日用电量', 'kWh', (v) => today(v).output),
    field('6004', 'Daily charging', '日充电量', 'kWh', (v) => today(v).charge),
    field('6005', 'Daily discharging', '日放电量', 'kWh', (v) => today(v).discharge),
    field('2263', 'Daily output', '日输出电量', 'kWh', (v) => today(v).output),
    field('Et_ge0', 'Cumulative production', '累计发电量', 'kWh', (v) => through(v.device, v.ever).solar),
  ),
  category(
    'state',
    'State',
    '状态',
    field('619', 'Uplink', '联网方式', '', () => choice('1000', 'Wi-Fi', 'Wi-Fi')),
    field('7119', 'PV input 1', '光伏输入1', '', () => choice('1000', 'Connected', '已连接')),
    field('7124', 'PV input 2', '光伏输入2', '', () => choice('1001', 'Not connected', '未连接')),
  ),
  category(
    'settings',
    'Settings',
    '设置',
    setting('7101', 'Running mode', '运行模式'),
    setting('7106', 'Home strategy', '家庭策略'),
    setting('6105', 'Backup electricity', '备用电量', '%'),
    setting('7155', 'Rapid update', '极速刷新'),
    setting('7154', 'Output source', '输出功率来源'),
  ),
  category(
    'plan',
    'Plan of the day',
    '当日计划',
    ...hours.map((hour) => planned(25500 + hour, `State ${clock(hour)}`, `状态 ${clock(hour)}`)),
    ...hours.map((hour) => planned(25524 + hour, `Power ${clock(hour)}`, `功率 ${clock(hour)}`, 'W')),
    ...hours.map((hour) =>
      setting(String(26000 + 2 * hour), `Demand ${clock(hour)}`, `用电需求 ${clock(hour)}`, 'W'),
    ),
  ),
];
