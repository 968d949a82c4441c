import { chance, clamp, drift, ramp } from './random';

// For speed: accessing globals is slow inside tests.
const { abs, acos, asin, atan2, cos, floor, max, min, PI, round, sign, sin, sqrt } = Math;

export interface Place {
  latitude: number;
  longitude: number;
}

const RADIAN = PI / 180;
const HOUR = 3600;
const DAY = 86400;

const seedOf = ({ latitude, longitude }: Place) => round(latitude * 10) * 3607 + round(longitude * 10);

/** 1 in the middle of winter, -1 in the middle of summer. */
const winter = ({ latitude }: Place, time: number) =>
  cos(((time / DAY + 10) / 365.2425) * 2 * PI) * sign(latitude || 1);

/** From 0, blue sky for days, to 1, heavy rain. Fronts last for days, showers for hours. */
function gloom(place: Place, time: number) {
  const seed = seedOf(place);
  const season = winter(place, time) * abs(place.latitude) * 0.0028;
  return 0.62 * drift(seed, time / (2.3 * DAY)) + 0.38 * drift(seed + 1, time / 19000) + season;
}

function temperature(place: Place, time: number, sky: number) {
  const height = abs(place.latitude);
  const hour = time / DAY + place.longitude / 360;
  return (
    31 -
    height * 0.4 -
    winter(place, time - 25 * DAY) * height * 0.18 +
    (drift(seedOf(place) + 4, time / (3 * DAY)) - 0.5) * 8 +
    cos((hour - 0.62) * 2 * PI) * (5.5 - 4 * ramp(sky, 0.3, 0.8))
  );
}

/** The sun during the solar day that contains `time`. */
function sunAround({ latitude, longitude }: Place, time: number) {
  const day = round(time / DAY + longitude / 360 - 0.5);
  const since2000 = day - 10957;
  const anomaly = (357.53 + 0.9856 * since2000) * RADIAN;
  const mean = (280.46 + 0.98565 * since2000) * RADIAN;
  const way = mean + (1.915 * sin(anomaly) + 0.02 * sin(2 * anomaly)) * RADIAN;
  const sinDeclination = 0.3978 * sin(way);
  const cosDeclination = sqrt(1 - sinDeclination ** 2);
  const lead = asin(sin(mean - atan2(0.9175 * sin(way), cos(way))));
  const noon = (day + 0.5 - longitude / 360 - lead / (2 * PI)) * DAY;
  const sinLatitude = sin(latitude * RADIAN);
  const cosLatitude = cos(latitude * RADIAN);
  const horizon = (-0.0145 - sinLatitude * sinDeclination) / (cosLatitude * cosDeclination);
  const half = (acos(clamp(horizon, -1, 1)) / (2 * PI)) * DAY;
  return {
    noon,
    rise: noon - half,
    set: noon + half,
    sinDeclination,
    cosDeclination,
    sinLatitude,
    cosLatitude,
  };
}

export interface Light {
  /** Direction of the sun: parts of a unit vector. */
  east: number;
  north: number;
  up: number;
  /** Share of direct sunlight, and density of the clouds that hide the rest. */
  direct: number;
  thickness: number;
  /** °C. */
  temperature: number;
}

export type WeatherPicture = 'cloudy' | 'sunny' | 'foggy' | 'snow-s' | 'rainy-s' | 'rainy-l' | 'thunder';

export interface Sky {
  /** Epoch seconds. */
  rise: number;
  set: number;
  coldest: number;
  warmest: number;
  temperatureAt(time: number): number;
  lightAt(time: number): Light;
  pictureAt(time: number): WeatherPicture;
}

/** Sun and weather of a place, from thirteen hours before a time to thirteen hours after it. */
export function skyAround(place: Place, middle: number): Sky {
  const sun = sunAround(place, middle);
  const seed = seedOf(place);
  const start = floor(middle / HOUR) * HOUR - 13 * HOUR;
  const glooms: number[] = [];
  const temperatures: number[] = [];
  for (let hour = 0; hour < 28; hour += 1) {
    const time = start + hour * HOUR;
    glooms.push(gloom(place, time));
    temperatures.push(temperature(place, time, glooms[hour]!));
  }

  function between(values: number[], time: number) {
    const hour = (time - start) / HOUR;
    const n = floor(hour);
    return values[n]! + (values[n + 1]! - values[n]!) * (hour - n);
  }

  return {
    rise: sun.rise,
    set: sun.set,
    coldest: min(...temperatures.slice(1, 25)),
    warmest: max(...temperatures.slice(1, 25)),
    temperatureAt: (time) => between(temperatures, time),
    lightAt(time) {
      const angle = ((time - sun.noon) / DAY) * 2 * PI;
      const height = cos(angle);
      const cover = ramp(between(glooms, time), 0.3, 0.78);
      const passing = drift(seed + 2, time / 1500) * 0.7 + drift(seed + 3, time / 420) * 0.3;
      return {
        east: -sun.cosDeclination * sin(angle),
        north: sun.cosLatitude * sun.sinDeclination - sun.sinLatitude * sun.cosDeclination * height,
        up: sun.sinLatitude * sun.sinDeclination + sun.cosLatitude * sun.cosDeclination * height,
        thickness: cover * (0.35 + 1.1 * passing),
        direct: 1 - ramp(passing + cover * 1.25, 0.85, 1.1) * (0.7 + 0.3 * cover),
        temperature: between(temperatures, time),
      };
    },
    pictureAt(time) {
      const sky = between(glooms, time);
      const degrees = between(temperatures, time);
      if (sky > 0.74) {
        if (degrees < 1) return 'snow-s';
        if (degrees > 20) return 'thunder';
        return sky > 0.82 ? 'rainy-l' : 'rainy-s';
      }
      const isMisty = degrees < 10 && abs(time - sun.rise) < 2 * HOUR;
      if (isMisty && chance(seed + 5, floor(sun.noon / DAY)) < 0.12) return 'foggy';
      return sky > 0.5 ? 'cloudy' : 'sunny';
    },
  };
}
