import { type MeterCtData, MeterPositionType } from '@/domain/device/meter/model';
import { findFault, getQuotient, moveTo, toSaved, turnAround } from './clamps';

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

test('turning a clamp changes no other one, and moving it resets its direction', () => {
  const turned = turnAround(clamp(GENERATION, '5,'));
  expect([turned.position.direction.key, GENERATION.direction.key]).toEqual(['BACKWARD', 'FORWARD']);
  expect(moveTo(turned, GENERATION).position.direction.key).toBe('FORWARD');
  expect(toSaved(turned).currentRatio).toEqual({ in: '5.0', out: '1' });
});
