/*
 * Builds the weather pictures as SVG fragments on a canvas of 64 by 64. Later fragments in a sum
 * cover earlier ones, so their order sets the depth: a cloud hides part of the sun or moon, and
 * the bolt lies over its cloud. A cloud's y is its lower edge, which is why the drizzle starts at
 * 49 under a cloud that ends at 41. No entry sets `seconds`, so the renderer writes stills.
 */
import type { Colours } from '../colours';
import type { Pictures } from '../picture';
import { cloud, raySun } from '../shapes/scenery';
import { area, circle, line } from '../svg';

const weather = (draw: (c: Colours) => string) => ({ size: [64, 64] as const, draw });

/**
 * The large arc runs round the left, and the smaller one cuts the hollow at the upper right. Their
 * shared ends lie about 1.59 r apart, so an inner radius below about 0.8 r could not span them and
 * SVG would enlarge it.
 */
const moon = (c: Colours, x: number, y: number, r: number) =>
  area(
    `M${x + r * 0.25} ${y - r}A${r} ${r} 0 1 0 ${x + r} ${y + r * 0.4}A${r * 0.85} ${r * 0.85} 0 0 1 ${x + r * 0.25} ${y - r}Z`,
    c.yellow,
  );

const star = (c: Colours, x: number, y: number, r: number) =>
  area(
    `M${x} ${y - r}Q${x} ${y} ${x + r} ${y}Q${x} ${y} ${x} ${y + r}Q${x} ${y} ${x - r} ${y}Q${x} ${y} ${x} ${y - r}Z`,
    c.yellow,
  );

const WEIGHT = 3.4;

/** White clouds need an outline on the sky of the page. */
const paleCloud = (c: Colours, x: number, y: number, w: number) =>
  `<g stroke="${c.storm}" stroke-width="2.6" stroke-linejoin="round">${cloud(x, y, w, c.white)}</g>`;

/**
 * Three strokes of about 7.2 cross at x, y, 60 degrees apart.
 */
const flake = (c: Colours, x: number, y: number) =>
  line(`M${x - 3.6} ${y}h7.2M${x - 1.8} ${y - 3.1}l3.6 6.2M${x + 1.8} ${y - 3.1}l-3.6 6.2`, c.blue, 1.9);

export const weathers: Pictures = {
  weatherSunnyImg: weather((c) => raySun(c, 32, 32, 14, WEIGHT)),
  weatherCloudyImg: weather((c) => raySun(c, 41, 22, 10, 3) + paleCloud(c, 28, 53, 46)),
  weatherFoggyImg: weather(
    (c) => paleCloud(c, 32, 38, 46) + line('M12 46H44M52 46H54M18 54H24M32 54H50', c.storm, WEIGHT),
  ),
  weatherDrizzleImg: weather(
    (c) => paleCloud(c, 32, 41, 48) + line('M22 49l-2.4 6M33 49l-2.4 6M44 49l-2.4 6', c.blue, WEIGHT),
  ),
  weatherRainstormImg: weather(
    (c) =>
      cloud(32, 38, 48, c.storm) +
      line('M19 45l-5.2 13M28 45l-5.2 13M37 45l-5.2 13M46 45l-5.2 13', c.blue, WEIGHT),
  ),
  weatherSnowImg: weather(
    (c) => paleCloud(c, 32, 39, 48) + flake(c, 19, 48) + flake(c, 32, 54) + flake(c, 45, 48),
  ),
  weatherThunderImg: weather(
    (c) =>
      cloud(32, 39, 48, c.storm) +
      area('M34 33L23 48H31L27.5 60L42 43.5H33.5L38 33Z', c.yellow) +
      line('M19 46l-2.8 7M48 46l-2.8 7', c.blue, WEIGHT),
  ),
  weatherMoonImg: weather((c) => moon(c, 31, 33, 20) + star(c, 46, 18, 6) + star(c, 53, 32, 4)),
  weatherCloudyNightImg: weather((c) => moon(c, 40, 23, 15) + paleCloud(c, 28, 54, 46)),
  weatherUnknowImg: weather(
    (c) =>
      paleCloud(c, 32, 48, 52) +
      line('M27.5 29.5a5 5 0 1 1 7 4.6q-2 1 -2 3.4', c.storm, WEIGHT) +
      circle(32.5, 43, 2.1, c.storm),
  ),
};
