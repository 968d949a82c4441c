import { failure, success } from '@/store/effects';
import type { AlarmInfo } from './model';
import { isReadToEnd, NOTHING_READ, readOn } from './pages';

const SIZE = 20;
/** Ids from the newest alarm to the oldest. */
const countDown = (from: number) => Array.from({ length: from }, (_, i) => from - i);
const createService = (service: { ids: number[] }) => async (page: number) => {
  const data = service.ids.slice((page - 1) * SIZE, page * SIZE).map((id) => ({ id }) as AlarmInfo);
  return success({ total: service.ids.length, data });
};

async function readAll(service: { ids: number[] }, onRead: (page: number) => void = () => {}) {
  let read = NOTHING_READ;
  while (!isReadToEnd(read)) {
    const answer = await readOn(read, createService(service));
    if (!answer?.isSuccess) throw new Error('This service never fails.');
    read = answer.data;
    onRead(read.page);
  }
  return read.alarms.map(({ id }) => Number(id));
}

test('reads 2,000 alarms page by page, without gaps or duplicates', async () =>
  expect(await readAll({ ids: countDown(2000) })).toEqual(countDown(2000)));

test.each<[string, (ids: number[]) => number[]]>([
  ['come', (ids) => [503, 502, 501, ...ids]],
  ['go', (ids) => ids.filter((id) => id < 460)],
  ['come and go', (ids) => [501, ...ids.filter((id) => id % 7 > 0)]],
  ['go all at once', () => []],
])('while some %s, each that stays is read once', async (_, change) => {
  const service = { ids: countDown(500) };
  const read = await readAll(service, (page) => {
    if (page === 3) service.ids = change(service.ids);
  });
  expect(new Set(read).size).toBe(read.length);
  expect(service.ids.filter((id) => id <= 500 && !read.includes(id))).toEqual([]);
});

test('repeats a page that failed', async () => {
  const fetchPage = jest.fn(createService({ ids: countDown(45) }));
  const first = await readOn(NOTHING_READ, fetchPage);
  if (!first?.isSuccess) throw new Error('This service never fails.');
  expect(await readOn(first.data, async () => failure())).toEqual(failure());
  await readOn(first.data, fetchPage);
  expect(fetchPage.mock.calls).toEqual([[1], [2]]);
});

test('ends although the servers that answer in turn count differently', async () => {
  const totals = [44, 45, 44, 45, 44];
  const fetchPage = async () => {
    const total = totals.shift();
    return total === undefined ? failure() : success({ total, data: [] });
  };
  expect(await readOn({ alarms: [], page: 1, total: 45 }, fetchPage)).toMatchObject({ isSuccess: true });
});

test('misses none while alarms go one after the other', async () => {
  const service = { ids: countDown(200) };
  const fetchPage = createService(service);
  const first = await readOn({ alarms: [], page: 0, total: 0 }, fetchPage);
  if (!first?.isSuccess) throw new Error('This service never fails.');
  let left = 3;
  const answer = await readOn(first.data, (page) => {
    if (left-- > 0) service.ids = service.ids.slice(25);
    return fetchPage(page);
  });
  const read = answer?.isSuccess ? answer.data.alarms.map(({ id }) => id) : [];
  expect(read).toEqual(expect.arrayContaining(service.ids.slice(0, 40)));
});

test('misses none if alarms go while a list is loaded again', async () => {
  const service = { ids: countDown(200) };
  const answer = await readOn(
    NOTHING_READ,
    (page) => {
      if (page === 2) service.ids = service.ids.filter((id) => id < 196);
      return createService(service)(page);
    },
    3,
  );
  const read = answer?.isSuccess ? answer.data.alarms.map(({ id }) => id) : [];
  expect(read).toEqual(expect.arrayContaining(service.ids.slice(0, 60)));
});
