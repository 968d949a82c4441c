import { EquippedWithBatteryAnswer, PowerByGridAnswer, SolarUsageAnswer } from './answers';
import { getBatteryAnswers, keepFitting } from './energyAnswers';

test('deselects an answer that is no longer offered', () => {
  const { YES, NO } = EquippedWithBatteryAnswer;
  const power = PowerByGridAnswer.OFF_GRID;
  const { ONLY_SELL, ONLY_SELF_USE } = SolarUsageAnswer;
  expect(keepFitting({ power, solar: ONLY_SELL, battery: YES })).toEqual({
    power,
    solar: null,
    battery: null,
  });
  expect(keepFitting({ power, solar: ONLY_SELF_USE, battery: NO }).battery).toBeNull();
  expect(getBatteryAnswers({ power, solar: ONLY_SELF_USE })).toEqual([YES]);
});
