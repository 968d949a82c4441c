import { type Device, partOf } from './devices';
import type { Text } from './fields';
import { through } from './microStorage';
import type { Flows } from './plant';
import { countedBy, isOnePhase, PHASE_SHARES } from './readings';

/** Sums of a device by day, month and year, all in kWh. */
const names: Record<string, Text> = {
  generation: { en: 'Production', zh: '发电量' },
  consumption: { en: 'Consumption', zh: '用电量' },
  charge: { en: 'Charging', zh: '充电量' },
  discharge: { en: 'Discharging', zh: '放电量' },
  acop: { en: 'Output', zh: '输出电量' },
  electricityForward1: { en: 'Forward energy', zh: '正向电量' },
  electricityBackward1: { en: 'Reverse energy', zh: '反向电量' },
};

export const sumName = (key: string): Text => {
  const phase = /CT(\d)$/.exec(key)?.[1];
  const { en, zh } = names[key.replace(/CT\d$/, '1')]!;
  return phase ? { en: `${en} L${phase}`, zh: `L${phase}${zh}` } : { en, zh };
};

export function sumsOf(device: Device, flows: Flows): Record<string, number> {
  const { type, source } = device;
  const { charge, discharge } = flows;
  if (type === 'MICRO_STORAGE_IN_ONE') {
    const { solar, output, ...battery } = through(device, flows);
    return {
      generation: solar,
      consumption: output,
      charge: battery.charge,
      discharge: battery.discharge,
      acop: output,
    };
  }
  if (type === 'BATTERY') return { charge, discharge };
  if (type === 'METER' || type === 'SMART_METER') {
    const { forward, backward } = countedBy(device, flows);
    const phases = isOnePhase(device) ? [] : PHASE_SHARES;
    return {
      electricityForward1: forward,
      electricityBackward1: backward,
      ...Object.fromEntries(
        phases.flatMap((share, i) => [
          [`electricityForwardCT${i + 1}`, forward * share],
          [`electricityBackwardCT${i + 1}`, backward * share],
        ]),
      ),
    };
  }
  if (source && 'panels' in source) return { generation: partOf(flows, source) };
  return source && 'consumer' in source ? { consumption: partOf(flows, source) } : {};
}
