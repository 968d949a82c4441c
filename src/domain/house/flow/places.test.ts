import type { Point } from '@/ui/flow/path';
import { getHeight, getPlaces } from './places';

const sizes = { width: 328, disc: 60, gap: 34, inverter: { width: 62, height: 72 } };
const counts = [1, 2, 3, 4];

type Segment = [Point, Point];
const toSegments = (path: Point[]): Segment[] =>
  path.slice(1).map((point, index) => [path[index] as Point, point]);
const side = ([a, b]: Segment, { x, y }: Point) =>
  Math.sign((b.x - a.x) * (y - a.y) - (b.y - a.y) * (x - a.x));
const isCrossing = (one: Segment, other: Segment) =>
  side(one, other[0]) !== side(one, other[1]) && side(other, one[0]) !== side(other, one[1]);

test('no line of a diagram crosses another or leaves the diagram', () => {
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
