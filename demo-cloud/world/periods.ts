import type { CalendarDay } from './days';
import { reportTime } from './energy';
import type { History } from './history';
import type { House } from './houses';
import type { Flows } from './plant';

export interface Bar {
  /** First day of the bar on which the house existed. */
  date: CalendarDay;
  flows: Flows;
}

const steps = {
  day: (date: CalendarDay) => date.start,
  month: (date: CalendarDay) => date.year * 12 + date.month,
  year: (date: CalendarDay) => date.year,
  all: () => 0,
};

/** Sums of the requested days up to the last report, by day, month or year. */
export function barsOf(
  house: House,
  step: keyof typeof steps,
  isWanted: (date: CalendarDay) => boolean = () => true,
): Bar[] {
  const { history } = house;
  const time = reportTime(house);
  if (!history || time === undefined) return [];
  const { at, indexOf } = history.calendar;
  const runs: { first: number; last: number }[] = [];
  for (let index = 0; index <= indexOf(time); index += 1) {
    if (!isWanted(at(index))) continue;
    const run = runs.at(-1);
    if (run && steps[step](at(run.first)) === steps[step](at(index))) run.last = index;
    else runs.push({ first: index, last: index });
  }
  return runs.map(({ first, last }) => ({ date: at(first), flows: history.energies(first, last, time) }));
}

/** Number of a calendar date, -1 when the house does not know it. */
export function findDay({ calendar }: History, year: number, month: number, day: number): number {
  const index = calendar.indexOf(Date.UTC(year, month - 1, day, 12) / 1000);
  const near = [index - 1, index, index + 1].filter((each) => each >= 0);
  return (
    near.find((each) => {
      const date = calendar.at(each);
      return date.year === year && date.month === month && date.day === day;
    }) ?? -1
  );
}
