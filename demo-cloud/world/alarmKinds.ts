import type { DeviceType } from './deviceTypes';

type Texts = { en: string; zh: string };

/** An alarm that devices can raise, with the service's explanation. */
export interface AlarmKind {
  ruleId: number;
  /** 0 prompt, 1 warning, 2 fault. */
  level: 0 | 1 | 2;
  /** 0 none, 1 production, 2 safety, 3 both. */
  influence: 0 | 1 | 2 | 3;
  name: Texts;
  description: Texts;
  /** Missing if nobody has written one yet. */
  reason?: Texts;
  solution?: Texts;
  /** Only occurs while the sun shines. */
  isByDay?: true;
  /** Panels of the device that stop during the alarm. */
  stops?: 'all' | 'secondInput';
  /** Grid voltage that the device measures during the alarm. */
  mains?: number;
}

const overvoltage: AlarmKind = {
  ruleId: 5101,
  isByDay: true,
  stops: 'all',
  mains: 254.3,
  level: 1,
  influence: 1,
  name: { en: 'Grid voltage too high', zh: '电网电压过高' },
  description: {
    en: 'The voltage of the grid was above the limit. The device stopped feeding in and starts again by itself.',
    zh: '电网电压超出上限，设备已停止并网，恢复后会自动启动。',
  },
  reason: {
    en: 'Much solar power is fed in nearby, or the cable to the grid connection is too thin.',
    zh: '附近并网光伏功率较大，或至并网点的电缆过细。',
  },
  solution: {
    en: 'If it comes back on most sunny days, ask your installer to check the cable and the limit.',
    zh: '若晴天频繁出现，请联系安装商检查电缆与电压限值。',
  },
};

const insulation: AlarmKind = {
  ruleId: 5102,
  stops: 'all',
  level: 2,
  influence: 3,
  name: { en: 'Insulation resistance too low', zh: '绝缘阻抗过低' },
  description: {
    en: 'Current may escape from the solar cables to the ground. The device stays off until the fault has gone.',
    zh: '光伏线缆可能对地漏电，故障消除前设备保持停机。',
  },
  reason: { en: 'A plug is wet, or a cable is damaged.', zh: '接头受潮或线缆破损。' },
  solution: {
    en: 'Do not touch modules or cables. Have an electrician check them.',
    zh: '请勿触碰组件与线缆，并请电工检查。',
  },
};

const noInput: AlarmKind = {
  ruleId: 5103,
  isByDay: true,
  stops: 'secondInput',
  level: 2,
  influence: 1,
  name: { en: 'Input 2 without power', zh: '输入2无功率' },
  description: {
    en: 'The module on input 2 gives no power, while its neighbour does.',
    zh: '输入2所接组件无功率输出，而相邻组件正常。',
  },
  reason: { en: 'The module is covered, or its plug has come loose.', zh: '组件被遮挡或接头松动。' },
  solution: {
    en: 'Look whether anything lies on the module. If not, have the plug checked.',
    zh: '请检查组件上是否有遮挡物；若无，请检查接头。',
  },
};

const shade: AlarmKind = {
  ruleId: 5104,
  isByDay: true,
  level: 0,
  influence: 1,
  name: { en: 'Module in the shade', zh: '组件被遮挡' },
  description: {
    en: 'The module gave much less than its neighbours for more than ten minutes.',
    zh: '组件功率连续十分钟以上明显低于相邻组件。',
  },
  reason: { en: 'Shade, leaves, snow or dirt lie on the module.', zh: '阴影、落叶、积雪或灰尘遮挡组件。' },
  solution: {
    en: 'Clean the module if the shade does not move on with the sun.',
    zh: '若遮挡不随太阳移动，请清洁组件。',
  },
};

const weakSignal: AlarmKind = {
  ruleId: 5105,
  level: 0,
  influence: 0,
  name: { en: 'Weak connection', zh: '通信信号弱' },
  description: { en: 'Some of the readings arrived late.', zh: '部分数据上传延迟。' },
  reason: { en: 'The device is far from the router.', zh: '设备距离路由器较远。' },
};

const uneven: AlarmKind = {
  ruleId: 5106,
  level: 1,
  influence: 1,
  name: { en: 'Battery cells differ', zh: '电芯电压不均衡' },
  description: {
    en: 'Some cells were full long before the others, so the battery took less than it could.',
    zh: '部分电芯提前充满，电池未能充入全部电量。',
  },
  reason: { en: 'The battery has not been full for weeks.', zh: '电池已数周未充满。' },
  solution: {
    en: 'Charge it to 100 % once and leave it so for some hours: the cells even out by themselves.',
    zh: '请将电池充至100%并保持数小时，电芯会自动均衡。',
  },
};

const overload: AlarmKind = {
  ruleId: 5107,
  level: 1,
  influence: 0,
  name: { en: 'Too many appliances at the outputs', zh: '输出过载' },
  description: {
    en: 'The appliances took more than the unit can give, so it switched its outputs off.',
    zh: '用电器功率超出设备上限，输出已关闭。',
  },
  reason: { en: 'Several strong appliances ran at the same time.', zh: '多台大功率电器同时运行。' },
  solution: {
    en: 'Unplug one of them and switch the outputs on again.',
    zh: '请拔下其中一台电器后重新打开输出。',
  },
};

/** A new kind of alarm that the service cannot explain yet. */
const selfTest: AlarmKind = {
  ruleId: 5108,
  level: 0,
  influence: 0,
  name: { en: 'Self-test repeated', zh: '自检重复执行' },
  description: { en: '', zh: '' },
};

/** The most important one of each type comes first. */
const kinds: Partial<Record<DeviceType, AlarmKind[]>> = {
  INVERTER: [overvoltage, insulation, selfTest],
  PCS: [overvoltage, insulation, selfTest],
  MICRO_INVERTER: [noInput, overvoltage],
  OPTIMIZER: [weakSignal, shade],
  BATTERY: [uneven],
  MICRO_STORAGE_IN_ONE: [overload, uneven],
  COLLECTOR: [weakSignal],
};

export const kindsOf = (type: DeviceType): AlarmKind[] => kinds[type] ?? [selfTest];
export const raisesOften = (type: DeviceType): boolean => type in kinds;
