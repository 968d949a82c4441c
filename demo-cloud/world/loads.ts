import { type CalendarDay, SLOT } from './days';
import { chance, clamp } from './random';
import type { Sky } from './sky';

// For speed: accessing globals is slow inside tests.
const { floor, max, min } = Math;

/** Power of one consumer during a day, in W for every five minutes. */
export type Habit = (day: CalendarDay, slots: number, sky: Sky) => Float64Array;

/** Rises to 1 at an hour of the day, and reaches 0 `width` hours before and after it. */
function hill(hour: number, top: number, width: number) {
  const height = 1 - ((hour - top) / width) ** 2;
  return height > 0 ? height * height : 0;
}

const isWeekend = ({ weekday }: CalendarDay) => weekday % 6 === 0;

/** Adds a machine that runs for some minutes; `from` is an hour of the day. */
function run(watts: Float64Array, from: number, minutes: number, power: number) {
  const first = from * 12;
  const last = first + minutes / 5;
  for (let slot = max(0, floor(first)); slot < min(last, watts.length); slot += 1)
    watts[slot]! += power * (min(last, slot + 1) - max(first, slot));
}

/** Standby, light, cooking and washing of a household, slightly different each day. */
export const household =
  (seed: number, people: number): Habit =>
  (day, slots) => {
    const watts = new Float64Array(slots);
    const dice = (n: number) => chance(seed + n, day.start / 3600);
    const late = isWeekend(day) ? 1.6 : 0;
    const up = 7.1 + late + dice(1);
    const home = isWeekend(day) ? 0.6 : 0.18;
    const evening = dice(2);
    const lively = 0.9 + 0.3 * dice(3);
    for (let slot = 0; slot < slots; slot += 1) {
      const hour = slot / 12;
      const busy =
        0.75 * hill(hour, up, 1.5) + home * hill(hour, 13, 6) + hill(hour, 19.2 + evening, 4) * lively;
      const flicker = 0.8 + 0.4 * chance(seed, day.start / SLOT + slot);
      watts[slot] = 42 * people + 62 + 105 * people * busy * flicker;
    }
    run(watts, up + 0.2, 8, 1900);
    run(watts, 18.3 + dice(4), 25 + 25 * dice(5), 1700);
    if (isWeekend(day)) run(watts, 11.8 + dice(6), 45, 1500);
    if (dice(7) < 0.12 * people + (isWeekend(day) ? 0.2 : 0)) {
      const start = 9 + 8 * dice(8);
      run(watts, start, 25, 1950);
      run(watts, start + 0.4, 70, 180);
    }
    if (dice(9) < 0.6) {
      run(watts, 20.2 + dice(10), 20, 1800);
      run(watts, 21.2 + dice(10), 12, 1800);
    }
    return watts;
  };

/** Runs longer the colder it is, and some time after noon on any day. */
export const heatPump =
  (seed: number, power: number): Habit =>
  (day, slots, sky) => {
    const watts = new Float64Array(slots);
    for (let hour = 0; hour < slots / 12; hour += 1) {
      const cold = 15.5 - sky.temperatureAt(day.start + hour * 3600);
      const share = clamp(cold / 26, 0, 1) * (hour < 5 || hour > 22 ? 0.6 : 1);
      const late = chance(seed, day.start / 3600 + hour) * 0.3;
      if (share > 0.06) run(watts, hour + late, share * 60, power);
    }
    run(watts, 13 + chance(seed + 1, day.start / 3600) * 0.7, 35, power * 1.1);
    return watts;
  };

/** Comes home in the evening, and charges on some days of the week. */
export const car =
  (seed: number, power: number): Habit =>
  (day, slots) => {
    const watts = new Float64Array(slots);
    const dice = (n: number) => chance(seed + n, day.start / 3600);
    if (dice(1) < 0.34) run(watts, (isWeekend(day) ? 11 : 17.6) + 1.5 * dice(2), 70 + 130 * dice(3), power);
    return watts;
  };

/** A compressor that switches on and off all day, and devices that are always on. */
export const fridge =
  (seed: number, power: number, standby = 2): Habit =>
  (day, slots) => {
    const watts = new Float64Array(slots).fill(standby);
    for (let start = chance(seed, day.start / 3600) * 0.5; start < slots / 12; start += 0.95)
      run(watts, start, 22, power);
    return watts;
  };

/** A consumer that is on between two hours, such as a lamp or heater, with some randomness. */
export const between =
  (seed: number, from: number, to: number, power: number): Habit =>
  (day, slots) => {
    const watts = new Float64Array(slots);
    const late = chance(seed, day.start / 3600);
    run(watts, from + late * 0.5, (to - from) * 60 * (0.7 + 0.3 * late), power);
    return watts;
  };

export const together =
  (...habits: Habit[]): Habit =>
  (...day) => {
    const watts = habits.map((habit) => habit(...day));
    return watts[0]!.map((_, slot) => watts.reduce((sum, each) => sum + each[slot]!, 0));
  };
