import { createMeterConfig, transformMeterConfigPageData } from '@/domain/device/meter/configTransforms';
import { type MeterCtData, MeterPositionType } from '@/domain/device/meter/model';
import { applyEdits, findFault, getQuotient, moveTo, toSaved, turnAround } from './clamps';

const { NONE, GENERATION, UTILITY } = MeterPositionType;
const clamp = (position: MeterCtData['position'], into: string | number = 1): MeterCtData => ({
  name: 'CT1+CT2+CT3',
  position,
  currentRatio: { in: into, out: 1 },
});

test.each([
  ['10', '4', '2.5'],
  ['2', '3', '0.66'],
  ['1,15', 1, '1.15'],
  ['', '4', '0'],
  ['0.01', '100000000', '0'],
  ['5', '0,', ''],
  ['5', '', ''],
])('%s / %s = "%s"', (into, out, quotient) => {
  expect(getQuotient(into, out)).toBe(quotient);
});

test.each([
  ['two at one place', 'SINGLE_PHASE', [clamp(GENERATION), clamp(GENERATION)], 'position'],
  ['two that measure nothing', 'SINGLE_PHASE', [clamp(NONE), clamp(NONE)], undefined],
  ['an empty ratio', 'THREE_PHASE', [clamp(UTILITY, '')], 'in'],
  ['a ratio of nothing', 'THREE_PHASE', [clamp(UTILITY, '0,0')], 'in'],
  ['a ratio with a comma', 'THREE_PHASE', [clamp(UTILITY, '1,5')], undefined],
  ['an empty ratio of clamps that measure nothing', 'THREE_PHASE', [clamp(NONE, '')], undefined],
])('%s', (_, systemType, clamps, field) => {
  expect(findFault(systemType, clamps)?.field).toBe(field);
});

test('a clamp that was turned keeps a ratio that others have corrected meanwhile', () => {
  const opened = clamp(GENERATION, 100);
  const edits = { clamps: { [opened.name]: turnAround(opened) } };
  const newest = transformMeterConfigPageData(
    { ctSpec: 'CT3', meterType: [], defaultType: '' },
    createMeterConfig('THREE_PHASE', [clamp(GENERATION, '300,')]),
  );
  const [changed] = applyEdits(newest, edits).clamps.map(toSaved);
  expect(changed?.position.direction.key).toBe('BACKWARD');
  expect(changed?.currentRatio).toEqual({ in: '300.0', out: '1' });
  // Neither the other clamps nor the table have changed.
  expect(moveTo(GENERATION).position?.direction.key).toBe('FORWARD');
});
