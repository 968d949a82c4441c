import { alarmAt } from './alarms';
import { type Device, hasNetwork } from './devices';
import type { DeviceType } from './deviceTypes';
import {
  batteryState,
  type Category,
  category,
  choice,
  field,
  onOff,
  outside,
  soc,
  sway,
  type View,
} from './fields';
import { firmwareOf } from './firmware';
import { microStorage } from './microStorage';
import { settingOf } from './orders';
import type { Flows } from './plant';

const warmth = (view: View) => outside(view) + 14 + Math.abs(view.power) / 400;

const mains = (view: View, phase: number) =>
  alarmAt(view.device, view.time)?.kind.mains ?? sway(view, 230.5, 5, phase);
/** Current for a voltage and a power. */
const ampere = (power: number, volt: number) => power / volt;

const basic = category(
  'basic',
  'Basic information',
  '基本信息',
  field('SN1', 'Serial number', '序列号', '', ({ device }) => device.sn),
  field('MODEL1', 'Model', '型号', '', ({ device }) => device.model || undefined),
);

const version = category(
  'version',
  'Version',
  '版本信息',
  field('PTCv1', 'Protocol version', '协议版本', '', () => '1.4'),
  field('MAIN_1', 'Main firmware', '主固件', '', ({ device }) => firmwareOf(device).currentVersion),
);

const phases = [1, 2, 3] as const;

const acPhases = (names: 'frequency' | 'power') => [
  ...phases.map((n) =>
    field(`AV${n}`, `AC voltage ${'RST'[n - 1]}`, `交流电压${'RST'[n - 1]}`, 'V', (v) => mains(v, n)),
  ),
  ...phases.map((n) =>
    field(`AC${n}`, `AC current ${'RST'[n - 1]}`, `交流电流${'RST'[n - 1]}`, 'A', (v) =>
      ampere(v.power / 3, mains(v, n)),
    ),
  ),
  ...phases.map((n) =>
    names === 'power'
      ? field(`AP${n}`, `AC power ${'RST'[n - 1]}`, `交流功率${'RST'[n - 1]}`, 'W', (v) => v.power / 3)
      : field(`A_Fo${n}`, `AC frequency ${'RST'[n - 1]}`, `交流频率${'RST'[n - 1]}`, 'Hz', (v) =>
          sway(v, 50, 0.06),
        ),
  ),
];

/** An input has its own panels, or a share of the device's. Shares differ slightly. */
function inputPower({ device: { source }, flows, power: all }: View, input: number, share: number): number {
  const own = source && 'panels' in source && Array.isArray(source.panels) ? source.panels : [];
  return own.length ? (flows.panels[own[input]!] ?? 0) : all * share;
}
const strings = (shares: number[], volt: number) =>
  shares.flatMap((share, i) => {
    const n = i + 1;
    const input = (view: View) => inputPower(view, i, share) * 1.03;
    const voltage = (view: View) => (input(view) > 0 ? sway(view, volt, volt / 12, n) : 0);
    return [
      field(`DV${n}`, `DC voltage PV${n}`, `直流电压PV${n}`, 'V', voltage),
      field(`DC${n}`, `DC current PV${n}`, `直流电流PV${n}`, 'A', (v) =>
        input(v) > 0 ? ampere(input(v), voltage(v)) : 0,
      ),
      field(`DP${n}`, `DC power PV${n}`, `直流功率PV${n}`, 'W', input),
    ];
  });

const power = field('APo_t1', 'Total AC output power', '交流输出总功率', 'W', (v) => v.power);
const total = field('Et_ge0', 'Cumulative production', '累计发电量', 'kWh', (v) => v.total);
const temperature = field('T_AC_RDT1', 'Radiator temperature', '散热器温度', '℃', warmth);

/** Power of the inverter itself, and of the rest of the house, which its meter measures. */
const household = category(
  'grid',
  'Grid and consumption',
  '电网与用电',
  field('PVTP', 'Production power', '发电功率', 'W', (v) => v.power),
  field('F_POWER', 'Grid power', '电网功率', 'W', ({ flows }) => flows.buy - flows.feed),
  field('E_Puse_t1', 'Consumption power', '用电功率', 'W', ({ flows }) => flows.use),
  field('B_P1', 'Battery power', '电池功率', 'W', ({ flows }) => flows.discharge - flows.charge),
  field('PVDE', 'Daily production', '日发电量', 'kWh', (v) => v.energy),
  field('t_gc_tdy1', 'Daily feed-in', '日上网电量', 'kWh', ({ today }) => today.feed),
  field('Etdy_pu1', 'Daily purchase', '日购电量', 'kWh', ({ today }) => today.buy),
  field('Etdy_use1', 'Daily consumption', '日用电量', 'kWh', ({ today }) => today.use),
);

const batteryVolt = (view: View) => 48.5 + soc(view) / 20;

export const isAtGrid = ({ source }: Device) => !!source && 'part' in source && source.part === 'grid';
/** Shares of the three phases, which are not equal. */
export const PHASE_SHARES = [0.41, 0.33, 0.26];
const meter = [
  category(
    'electric',
    'Grid',
    '电网',
    field('Pt1', 'Total active power', '总有功功率', 'W', (v) => v.power),
    ...phases.flatMap((n) => {
      const share = (view: View) =>
        isOnePhase(view.device) ? (n === 1 ? 1 : undefined) : PHASE_SHARES[n - 1]!;
      const part = (view: View, whole: number) => {
        const own = share(view);
        return own === undefined ? undefined : whole * own;
      };
      const letter = 'ABC'[n - 1]!;
      return [
        field(
          String(2082 + n),
          `Voltage ${letter}`,
          `${letter}相电压`,
          'V',
          (v) => part(v, 1) && mains(v, n),
        ),
        field(String(2085 + n), `Current ${letter}`, `${letter}相电流`, 'A', (v) =>
          part(v, ampere(v.power, mains(v, n))),
        ),
        field(String(2088 + n), `Power ${letter}`, `${letter}相功率`, 'W', (v) => part(v, v.power)),
        field(`Etdy_pos_CT${n}`, `Daily forward energy ${letter}`, `${letter}相日正向电量`, 'kWh', (v) =>
          part(v, countedBy(v.device, v.today).forward),
        ),
        field(`Etdy_neg_CT${n}`, `Daily reverse energy ${letter}`, `${letter}相日反向电量`, 'kWh', (v) =>
          part(v, countedBy(v.device, v.today).backward),
        ),
      ];
    }),
  ),
  category(
    'energy',
    'Energy',
    '电量',
    field(
      'Etdy_pos1',
      'Daily forward energy',
      '日正向电量',
      'kWh',
      (v) => countedBy(v.device, v.today).forward,
    ),
    field(
      'Etdy_neg1',
      'Daily reverse energy',
      '日反向电量',
      'kWh',
      (v) => countedBy(v.device, v.today).backward,
    ),
    field('7155', 'Rapid update', '极速刷新', '', (v) => onOff(settingOf(v.device, '7155'))),
  ),
];

export const isOnePhase = ({ model }: Device) => /^(TRQ1|VL1)/.test(model);
/**
 * A meter counts forward while its power is above 0. The configured direction of its clamps does not change
 * that.
 */
export const countedBy = (device: Device, { buy, feed, use }: Flows) =>
  isAtGrid(device) ? { forward: buy, backward: feed } : { forward: use, backward: 0 };

const consumer = category(
  'electric',
  'Consumption',
  '用电',
  field('24002', 'Load power', '负载功率', 'W', (v) => v.power),
  field('5001', 'Daily consumption', '日用电量', 'kWh', (v) => v.energy),
  field('Et_use1', 'Cumulative consumption', '累计用电量', 'kWh', (v) => v.total),
);

const state = category(
  'state',
  'State',
  '状态',
  field('ST1', 'Working state', '工作状态', '', () => choice('1000', 'Running', '运行')),
  field('T1', 'Temperature', '温度', '℃', (v) => sway(v, outside(v) + 6, 2)),
);

const tables: Partial<Record<DeviceType, Category[]>> = {
  INVERTER: [
    basic,
    version,
    category(
      'electric',
      'Electricity',
      '电气信息',
      ...strings([0.54, 0.46], 545),
      ...acPhases('frequency'),
      power,
    ),
    category(
      'generation',
      'Production',
      '发电',
      field('Etdy_ge1', 'Daily production', '日发电量', 'kWh', (v) => v.energy),
      total,
    ),
    household,
    category('temperature', 'Temperature', '温度', temperature),
  ],
  MICRO_INVERTER: [
    basic,
    version,
    category('electric', 'Electricity', '电气信息', ...strings([0.5, 0.5], 34), power),
    category(
      'generation',
      'Production',
      '发电',
      field('Etdy_ge0', 'Daily production', '日发电量', 'kWh', (v) => v.energy),
      total,
    ),
    category('temperature', 'Temperature', '温度', temperature),
  ],
  PCS: [
    basic,
    version,
    category(
      'electric',
      'Electricity',
      '电气信息',
      field('A_PPT', 'MPPT inputs', 'MPPT数量', '', () => '2'),
      ...strings([0.5, 0.5], 610),
      ...acPhases('power'),
      power,
    ),
    category('generation', 'Production', '发电', total),
    category('temperature', 'Temperature', '温度', temperature),
  ],
  OPTIMIZER: [
    basic,
    version,
    category('electric', 'Electricity', '电气信息', ...strings([1], 38)),
    category('generation', 'Production', '发电', total),
    category('temperature', 'Temperature', '温度', temperature),
  ],
  BATTERY: [
    basic,
    version,
    category(
      'battery',
      'Battery',
      '电池',
      field('B_ST1', 'Battery state', '电池状态', '', batteryState),
      field('BSC', 'State of charge', '荷电状态', '%', soc),
      field('CP', 'Battery power', '电池功率', 'W', (v) => v.power),
      field('B_P1', 'Battery power 1', '电池功率1', 'W', (v) => v.power),
      field('BV', 'Battery voltage', '电池电压', 'V', batteryVolt),
      field('BC', 'Battery current', '电池电流', 'A', (v) => ampere(v.power, batteryVolt(v))),
      field('Etdy_cg1', 'Daily charging', '日充电量', 'kWh', ({ today }) => today.charge),
      field('Etdy_dcg1', 'Daily discharging', '日放电量', 'kWh', ({ today }) => today.discharge),
      field('B_T1', 'Battery temperature', '电池温度', '℃', (v) => sway(v, 19 + Math.abs(v.power) / 700, 1)),
    ),
  ],
  METER: [basic, version, ...meter],
  SMART_METER: [basic, version, ...meter],
  SOCKET: [
    basic,
    version,
    consumer,
    category(
      'state',
      'State',
      '状态',
      field('7133', 'Switch', '开关', '', (v) => onOff(settingOf(v.device, '7133'))),
      field('7155', 'Rapid update', '极速刷新', '', (v) => onOff(settingOf(v.device, '7155'))),
    ),
  ],
  MICRO_STORAGE_IN_ONE: [basic, version, ...microStorage],
  COLLECTOR: [basic, version],
  WEATHER_STATION: [
    basic,
    category(
      'environment',
      'Environment',
      '环境',
      field('T_ENV1', 'Ambient temperature', '环境温度', '℃', outside),
      field('WS1', 'Wind speed', '风速', 'm/s', (v) => sway(v, 4, 5)),
    ),
  ],
};

const consuming = [basic, version, consumer];
const plain = [basic, version, state];

/** Values of devices with their own connection to the cloud. */
const network = category(
  'network',
  'Network',
  '网络',
  field('1133', 'Wi-Fi name', 'Wi-Fi名称', '', ({ device }) => device.network?.wifi ?? 'Winter-Home'),
  field('1131', 'IP address', 'IP地址', '', ({ device }) => `192.168.1.${20 + (device.id % 200)}`),
  field('7101', 'Data mode', '数据模式', '', ({ device }) =>
    device.network?.isMobile ? choice('1005', 'Mobile data', '移动数据') : choice('1000', 'Wi-Fi', 'Wi-Fi'),
  ),
  field('SIG1', 'Signal strength', '信号强度', '%', (v) => sway(v, 82, 12)),
);

export function categoriesOf(device: Device): Category[] {
  const { type, source } = device;
  const own = tables[type] ?? (source && 'consumer' in source ? consuming : plain);
  return hasNetwork(device) ? [...own, network] : own;
}
