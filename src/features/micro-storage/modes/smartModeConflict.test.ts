import { EffectActions } from '@/config/EffectActions';
import { failure, success } from '@/store/effects';
import type { Asker } from '@/store/hooks';
import { findSmartModeConflict } from './smartModeConflict';

const AI = { type: '202', status: 'ENABLE' };
const PRICES = { type: 203, status: 'ENABLE' };

test.each([
  ['is off', false, [AI], 'SMART_MODE', false],
  ['steers the unit', true, [AI], 'SMART_MODE', true],
  ['steers others', true, [PRICES], 'SMART_MODE', false],
  ['has been stopped', true, [{ ...AI, status: 'DISABLE' }], 'SMART_MODE', false],
  ['cannot be asked about the unit', true, [AI], null, false],
])('the smart mode %s', async (_name, isUserSmartModeOn, smartList, strategyType, isConflict) => {
  const ask = (async (type: string) => {
    if (type === EffectActions.REQUEST_SMART_ENABLE) return success({ isUserSmartModeOn, smartList });
    return strategyType ? success({ strategyType }) : failure();
  }) as unknown as Asker;
  expect(await findSmartModeConflict(ask, { houseId: 1, deviceId: 2 })).toEqual(success(isConflict));
});
