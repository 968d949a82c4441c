import { getHeight, getMarkWays, getPace, getPlaces, type Point } from './geometry';

const sizes = { width: 328, disc: 60, gap: 34, inverter: { width: 62, height: 72 } };
const counts = [1, 2, 3, 4];

type Segment = [Point, Point];
const toSegments = (path: Point[]): Segment[] =>
  path.slice(1).map((point, index) => [path[index] as Point, point]);
const side = ([a, b]: Segment, { x, y }: Point) =>
  Math.sign((b.x - a.x) * (y - a.y) - (b.y - a.y) * (x - a.x));
const isCrossing = (one: Segment, other: Segment) =>
  side(one, other[0]) !== side(one, other[1]) && side(other, one[0]) !== side(other, one[1]);

test('no line of a diagram meets another or leaves it', () => {
  for (const top of counts)
    for (const bottom of counts) {
      const places = [...getPlaces(top, true, sizes), ...getPlaces(bottom, false, sizes)];
      expect(places).toHaveLength(top + bottom);
      const lines = places.map(({ path }) => toSegments(path));
      const crossings = lines.flatMap((line, index) =>
        lines.slice(index + 1).filter((other) => line.some((a) => other.some((b) => isCrossing(a, b)))),
      );
      expect(crossings).toEqual([]);
      for (const { x, y } of places.flatMap(({ path }) => path)) {
        expect([x >= 0, x <= sizes.width, y >= 0, y <= getHeight(sizes)]).not.toContain(false);
      }
    }
});

test('each mark of a line ends where the next one begins, and never turns back', () => {
  for (const { path } of getPlaces(4, true, sizes).concat(getPlaces(3, false, sizes)))
    for (const line of [path, [...path].reverse()]) {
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
