import {
  createMeterConfig,
  readMeterConfig,
  readMeterConfigStates,
  transformMeterConfigPageData,
  transformMeterConfiguredInfo,
} from './configTransforms';
import type { MeterConfig } from './model';

const specification = (ctSpec: string, defaultType = 'THREE_PHASE') => ({
  ctSpec,
  meterType: ['THREE_PHASE', 'SINGLE_PHASE', 'OTHER'],
  defaultType,
});
const ct = (purpose: string | null, direction: string | null) => ({ purpose, direction });
const read = (answer: object) => readMeterConfig(answer) as MeterConfig;

test.each([
  ['none', null, null],
  ['none', '', null],
  ['none', { ct1: {} }, null],
  ['one that cannot be read', 'error', undefined],
  ['one that cannot be read', [], undefined],
  ['one that cannot be read', { type: 'FOUR_PHASE' }, undefined],
])('finds %s in %j', (_, answer, config) => expect(readMeterConfig(answer)).toBe(config));

test('keeps meters that were never configured, and leaves out what cannot be read', () => {
  const answer = [{ deviceId: 1, type: 'SINGLE_PHASE' }, { deviceId: 2 }, { deviceId: 3, type: 'X' }, null];
  expect(readMeterConfigStates(answer)).toMatchObject([
    { deviceId: 1, isConfiged: true },
    { deviceId: 2, isConfiged: false },
  ]);
});

test.each([
  ['CT1', false, ['GENERATION'], []],
  ['CT3', false, ['GENERATION', 'UTILITY', 'CONSUMPTION'], ['UTILITY']],
  ['CT6', true, ['UTILITY', '', '', '', '', ''], ['GENERATION', 'UTILITY']],
  ['CT2', false, [], []],
] as const)('begins a meter with %s as the factory set it', (ctSpec, isSmartMeter, single, groups) => {
  const page = transformMeterConfigPageData(specification(ctSpec), null, isSmartMeter);
  const { systemType, singlePhaseCtDataList, threePhaseCtDataList } = page.configuration;
  expect(page.supportedSystemType.map(({ key }) => key)).toEqual(['SINGLE_PHASE', 'THREE_PHASE']);
  expect(systemType).toBe(isSmartMeter ? 'SINGLE_PHASE' : 'THREE_PHASE');
  expect(singlePhaseCtDataList.map(({ position }) => position.key)).toEqual(single);
  expect(threePhaseCtDataList.map(({ position }) => position.key)).toEqual(groups);
});

test('shows a saved configuration, and saves it unchanged', () => {
  const saved = {
    type: 'THREE_PHASE',
    ct1: ct('UTILITY', 'FORWARD'),
    ct2: ct('GENERATION', 'SIDEWAYS'),
    currentRatioIn: 200,
    currentRatioOut: 5,
  };
  const { configuration } = transformMeterConfigPageData(specification('CT6'), read(saved));
  expect(configuration.threePhaseCtDataList).toMatchObject([
    {
      name: 'CT1+CT2+CT3',
      position: { key: 'UTILITY', direction: { key: 'FORWARD' } },
      currentRatio: { in: '200', out: '5' },
    },
    { name: 'CT4+CT5+CT6', position: { key: '', title: 'meter_position_type_0', direction: { key: '' } } },
  ]);
  expect(createMeterConfig('THREE_PHASE', configuration.threePhaseCtDataList)).toEqual({
    type: 'THREE_PHASE',
    ct1: ct('UTILITY', 'FORWARD'),
    ct2: ct(null, null),
    currentRatioIn: '200',
    currentRatioOut: '5',
    currentRatioIn2: null,
    currentRatioOut2: null,
  });
});

test('saves a single-phase system without ratios, and none without its type', () => {
  const { configuration } = transformMeterConfigPageData(specification('CT1'), null);
  const cts = configuration.singlePhaseCtDataList;
  expect(createMeterConfig('SINGLE_PHASE', cts)).toEqual({
    type: 'SINGLE_PHASE',
    ct1: ct('GENERATION', 'FORWARD'),
  });
  expect(createMeterConfig('', cts)).toBeNull();
});

test.each([
  ['SINGLE_PHASE', 'CT3', true, 3, ['CT1', 'CT2', 'CT3']],
  ['THREE_PHASE', 'CT3', true, 3, ['CT1+CT2+CT3']],
  ['THREE_PHASE', 'CT1', false, 0, []],
  ['SINGLE_PHASE', 'CT0', false, 0, []],
])('lists a saved %s configuration of a meter with %s', (type, ctSpec, isCofigured, maxCtCount, names) => {
  const info = transformMeterConfiguredInfo(read({ type }), ctSpec);
  expect(info).toMatchObject({ isCofigured, maxCtCount, systemType: type });
  expect('ctList' in info && info.ctList.map(({ name }) => name)).toEqual(names);
  expect(transformMeterConfiguredInfo(null, ctSpec)).toEqual({ isCofigured: false });
});
