import { isRecord, toId, toList, toRecord, toText } from '@/core/values/json';
import type { DeviceId } from '../model/records';
import {
  type MeterConfig,
  type MeterConfigPageData,
  type MeterConfigState,
  type MeterConfiguredInfo,
  type MeterCt,
  type MeterCtData,
  MeterCtType,
  MeterDirectionType,
  type MeterPosition,
  type MeterPositionRow,
  MeterPositionType,
  type MeterSpecification,
  MeterSystemType,
  type SavedCt,
} from './model';

/**
 * Reads and writes the configuration of a meter's current transformers (CTs): what each one measures, and its
 * direction.
 */

const { SINGLE_PHASE, THREE_PHASE } = MeterSystemType;
const CT_KEYS = ['ct1', 'ct2', 'ct3', 'ct4', 'ct5', 'ct6'] as const;
const GROUP_NAMES = ['CT1+CT2+CT3', 'CT4+CT5+CT6'] as const;

const countOf = (ctSpec: unknown): MeterCt =>
  Object.values(MeterCtType).find(({ key }) => key === ctSpec) ?? MeterCtType.CT0;

// ---- Saved configuration ----

function readCt(value: unknown): SavedCt {
  const { direction, purpose } = toRecord(value);
  return { direction: toText(direction), purpose: toText(purpose) };
}

/**
 * Null: the meter was never configured. Undefined: there is a configuration that this app cannot read, and must
 * not overwrite.
 */
export function readMeterConfig(answer: unknown): MeterConfig | null | undefined {
  if (answer == null || answer === '') return null;
  if (!isRecord(answer)) return undefined;
  const { type } = answer;
  if (!type) return null;
  if (type !== SINGLE_PHASE.key && type !== THREE_PHASE.key) return undefined;
  return {
    type,
    ...Object.fromEntries(CT_KEYS.map((key) => [key, readCt(answer[key])])),
    currentRatioIn: toText(answer['currentRatioIn']),
    currentRatioOut: toText(answer['currentRatioOut']),
    currentRatioIn2: toText(answer['currentRatioIn2']),
    currentRatioOut2: toText(answer['currentRatioOut2']),
  };
}

export const toConfigState = (config: MeterConfig | null): MeterConfigState => ({
  ...config,
  isConfiged: config !== null,
});

/** Reads the configurations of several meters. Unreadable ones are left out. */
export const readMeterConfigStates = (answer: unknown): (MeterConfigState & { deviceId: DeviceId })[] =>
  toList(answer).flatMap((each) => {
    const [deviceId, config] = [toId(toRecord(each)['deviceId']), readMeterConfig(each)];
    return deviceId === null || config === undefined ? [] : { ...toConfigState(config), deviceId };
  });

const toPosition = ({ key, title, direction }: MeterPositionRow): MeterPosition => ({
  key,
  title,
  direction,
});

function positionOf(saved: SavedCt | undefined): MeterPosition {
  const { NONE, ...known } = MeterPositionType;
  const position = Object.values(known).find(({ key }) => key === saved?.purpose);
  const { FORWARD, BACKWARD } = MeterDirectionType;
  const direction = [FORWARD, BACKWARD].find(({ key }) => key === saved?.direction);
  return position && direction ? { ...toPosition(position), direction } : toPosition(NONE);
}

const readSingle = (config: MeterConfig, count: number): MeterCtData[] =>
  CT_KEYS.slice(0, count).map((key, i) => ({ name: `CT${i + 1}`, position: positionOf(config[key]) }));

const readGroups = (config: MeterConfig, count: number): MeterCtData[] => {
  const ratios = [
    { in: config.currentRatioIn ?? null, out: config.currentRatioOut ?? null },
    { in: config.currentRatioIn2 ?? null, out: config.currentRatioOut2 ?? null },
  ];
  return GROUP_NAMES.slice(0, Math.floor(count / 3)).map((name, i) => ({
    name,
    position: positionOf(config[CT_KEYS[i]!]),
    currentRatio: ratios[i],
  }));
};

/** Returns null if the service did not say what the meter supports. */
export function readMeterSpecification(answer: unknown): MeterSpecification | null {
  if (!isRecord(answer)) return null;
  const { ctSpec, meterType, defaultType } = answer;
  return {
    ctSpec: toText(ctSpec) ?? '',
    meterType: toList(meterType).flatMap((type) => toText(type) ?? []),
    defaultType: toText(defaultType) ?? '',
  };
}

export function transformMeterConfiguredInfo(
  config: MeterConfig | null,
  ctSpec?: string | null,
): MeterConfiguredInfo {
  if (!config) return { isCofigured: false };
  const { count } = countOf(ctSpec);
  const isSingle = config.type === SINGLE_PHASE.key;
  const cts = isSingle ? readSingle(config, count) : readGroups(config, count);
  return {
    isCofigured: cts.length > 0,
    systemType: config.type,
    maxCtCount: isSingle || count >= 3 ? count : 0,
    ctList: cts.map(({ name, position }) => ({ name, position })),
  };
}

// ---- Page for editing it ----

const { NONE, GENERATION, UTILITY, CONSUMPTION } = MeterPositionType;
const factory = { meter: [GENERATION, UTILITY, CONSUMPTION], smartMeter: [UTILITY] };

const factoryGroups = (count: number): MeterCtData[] =>
  (count === 6 ? [GENERATION, UTILITY] : [UTILITY]).slice(0, Math.floor(count / 3)).map((position, i) => ({
    name: GROUP_NAMES[i]!,
    position: toPosition(position),
    currentRatio: { in: 1, out: 1 },
  }));

/** Starts with the factory settings if no configuration was saved. */
export function transformMeterConfigPageData(
  { ctSpec, meterType, defaultType }: MeterSpecification,
  config: MeterConfig | null,
  isSmartMeter = false,
): MeterConfigPageData {
  const ctType = countOf(ctSpec);
  const { count } = ctType;
  const positions = factory[isSmartMeter ? 'smartMeter' : 'meter'];
  return {
    supportedSystemType: [SINGLE_PHASE, THREE_PHASE].filter(({ key }) => meterType.includes(key)),
    ctType,
    configuration: {
      systemType: config?.type ?? (isSmartMeter ? SINGLE_PHASE.key : defaultType),
      singlePhaseCtDataList:
        config?.type === SINGLE_PHASE.key
          ? readSingle(config, count)
          : CT_KEYS.slice(0, count).map((_, i) => ({
              name: `CT${i + 1}`,
              position: toPosition(positions[i] ?? NONE),
            })),
      threePhaseCtDataList:
        config?.type === THREE_PHASE.key ? readGroups(config, count) : factoryGroups(count),
    },
  };
}

/** Returns the configuration to save, or null if no system is chosen yet. */
export function createMeterConfig(systemType: string, cts: MeterCtData[]): MeterConfig | null {
  if (systemType !== SINGLE_PHASE.key && systemType !== THREE_PHASE.key) return null;
  const saved = cts.map(({ position }, i) => [
    `ct${i + 1}`,
    { direction: position.direction.key || null, purpose: position.key || null },
  ]);
  const [first, second] = cts.map(({ currentRatio }) => currentRatio);
  return {
    type: systemType,
    ...Object.fromEntries(saved),
    ...(systemType === THREE_PHASE.key && {
      ...(first && { currentRatioIn: first.in, currentRatioOut: first.out }),
      ...(second && { currentRatioIn2: second.in, currentRatioOut2: second.out }),
    }),
  };
}
