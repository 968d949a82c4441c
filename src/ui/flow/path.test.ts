import { bend, getMarkWays, getPace, type Point } from './path';

/** A straight line, one turn, two close turns, and a turn at a piece that is shorter than its curve. */
const PATHS = ['0,0 0,50', '0,0 0,40 90,40', '160,50 160,25 100,25 100,0', '0,0 5,0 5,80'].map((points) =>
  points.split(' ').map((point) => {
    const [x = 0, y = 0] = point.split(',').map(Number);
    return { x, y };
  }),
);

test('each mark of a line ends where the next one begins, and never turns back', () => {
  for (const points of PATHS)
    for (const line of [bend(points), bend([...points].reverse())]) {
      const ways = getMarkWays(line);
      const ends = ways.map((way) => [way[0], way.at(-1)]);
      expect(ends[0]?.[0]).toMatchObject(line[0] as Point);
      ends.slice(1).forEach(([begin], index) => {
        expect(begin?.x).toBeCloseTo(ends[index]?.[1]?.x as number);
        expect(begin?.y).toBeCloseTo(ends[index]?.[1]?.y as number);
      });
      for (const way of ways) {
        const shares = way.map(({ share }) => share);
        expect([shares[0], shares.at(-1)]).toEqual([0, 1]);
        expect(shares).toEqual([...shares].sort((a, b) => a - b));
        const turns = way.slice(1).map(({ angle }, index) => Math.abs(angle - (way[index]?.angle ?? 0)));
        expect(Math.max(...turns)).toBeLessThan(46);
      }
    }
});

test('more power moves faster, from a lamp to a solar park', () => {
  const paces = [20, 200, 2000, 20_000].map(getPace);
  expect(paces).toEqual([...paces].sort((a, b) => b - a));
  expect(new Set(paces).size).toBe(4);
  expect([getPace(0), getPace(1e9)]).toEqual([getPace(1), getPace(1e8)]);
});
