// A map for choosing the position of a home. Map services may be unreachable, so it draws an invented town.
import { ask, make, query, service, show, tell } from './common.js';

const STYLE = `
  html, body { margin: 0; padding: 0; height: 100%; max-width: none; overflow: hidden; touch-action: none }
  canvas { display: block; width: 100vw; height: 100vh; cursor: grab }
  #pin { position: fixed; left: 50%; top: 50%; width: 36px; margin: -44px 0 0 -18px; pointer-events: none; transition: transform .15s }
  #pin.lifted { transform: translateY(-10px) }
  #place { position: fixed; left: 12px; bottom: 12px; max-width: 70vw; padding: 6px 10px; border-radius: 8px; background: #fffd; color: #333; font: 13px/1.4 system-ui, sans-serif }
  #place:empty { display: none }
`;
const canvas = make('canvas', {});
const pin = make('div', { id: 'pin' });
pin.innerHTML =
  '<svg viewBox="0 0 36 46"><path d="M18 45C18 45 34 29 34 17.5A16 16 0 1 0 2 17.5C2 29 18 45 18 45Z" fill="#0073e6" stroke="#fff" stroke-width="2"/><path d="M11 17.5L18 11L25 17.5M13 16V24H23V16" fill="none" stroke="#fff" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"/></svg>';
const place = make('div', { id: 'place' });
show(make('style', STYLE), canvas, pin, place);
const pen = canvas.getContext('2d');

const RADIUS = 6378137;
const COLOURS = {
  roadmap: {
    land: '#edf1f5',
    park: '#d5edd6',
    water: '#c0dff8',
    house: '#dbe2ea',
    edge: '#dde3ea',
    road: '#fff',
    main: '#fff',
  },
  hybrid: {
    land: '#5d6b4c',
    park: '#3f5b36',
    water: '#27455c',
    house: '#8d8577',
    edge: '#4d5742',
    road: '#a9a598',
    main: '#cfc49a',
  },
};
const BLOCK = 160;

const toMap = (latitude, longitude) => ({
  x: (RADIUS * longitude * Math.PI) / 180,
  y: RADIUS * Math.log(Math.tan(Math.PI / 4 + (latitude * Math.PI) / 360)),
});
const toEarth = ({ x, y }) => ({
  latitude: ((2 * Math.atan(Math.exp(y / RADIUS)) - Math.PI / 2) * 180) / Math.PI,
  longitude: ((x / RADIUS) * 180) / Math.PI,
});

let centre = service.endsWith('china') ? toMap(31.23, 121.47) : toMap(52.52, 13.4);
let fix;
let zoom = 16;
let type = 'roadmap';

const chance = (a, b) => {
  const n = Math.sin(a * 127.1 + b * 311.7) * 43758.5453;
  return n - Math.floor(n);
};
/** Bends the regular grid into streets. */
const bend = (u, v) => [
  u + 90 * Math.sin(v / 700) + 30 * Math.sin(v / 260 + u / 900),
  v + 90 * Math.sin(u / 800) + 30 * Math.sin(u / 310 - v / 1000),
];

function draw() {
  const ratio = devicePixelRatio || 1;
  const { clientWidth: width, clientHeight: height } = canvas;
  canvas.width = width * ratio;
  canvas.height = height * ratio;
  pen.setTransform(ratio, 0, 0, ratio, 0, 0);
  const colours = COLOURS[type] ?? COLOURS.roadmap;
  const scale = (256 * 2 ** zoom) / (2 * Math.PI * RADIUS);
  const at = (u, v) => {
    const [x, y] = bend(u, v);
    return [width / 2 + (x - centre.x) * scale, height / 2 - (y - centre.y) * scale];
  };
  // When zoomed out, draw only every sixth street, then every thirty-sixth.
  const step = BLOCK * 6 ** Math.max(0, Math.ceil(Math.log(26 / (BLOCK * scale)) / Math.log(6)));
  const reach = Math.hypot(width, height) / 2 / scale + 300;
  const first = (middle, size) => Math.floor((middle - reach) / size);
  const last = (middle, size) => Math.ceil((middle + reach) / size);
  const each = (middle, size, act) => {
    for (let n = first(middle, size); n <= last(middle, size); n += 1) act(n);
  };
  const line = (points) => {
    pen.beginPath();
    for (const [u, v] of points) pen.lineTo(...at(u, v));
  };
  const along = (act) => {
    const points = [];
    for (let way = -reach; way <= reach; way += Math.max(30, 14 / scale)) points.push(act(way));
    return points;
  };
  const box = (u, v, a, b) =>
    line([
      [u, v],
      [u + a, v],
      [u + a, v + b],
      [u, v + b],
    ]);

  pen.fillStyle = colours.land;
  pen.fillRect(0, 0, width, height);
  const quarter = step * 6;
  each(centre.x, quarter, (i) =>
    each(centre.y, quarter, (j) => {
      if (chance(i, j) > 0.3) return;
      const size = step * (1 + Math.floor(chance(j, i) * 3));
      box(i * quarter + step, j * quarter + step, size, size + step);
      pen.fillStyle = colours.park;
      pen.fill();
    }),
  );
  pen.lineCap = 'round';
  pen.lineJoin = 'round';
  const stroke = (colour, thickness) => {
    pen.strokeStyle = colour;
    pen.lineWidth = thickness;
    pen.stroke();
  };
  each(centre.y, step * 30, (j) => {
    line(
      along((way) => [
        centre.x + way,
        j * step * 30 + step * 4 * Math.sin((centre.x + way) / (step * 11) + j),
      ]),
    );
    stroke(colours.water, Math.max(3, step * scale * 0.7));
  });
  if (step === BLOCK && scale * BLOCK > 60)
    each(centre.x, BLOCK, (i) =>
      each(centre.y, BLOCK, (j) => {
        for (const [k, left] of [
          [1, 22],
          [2, 86],
        ]) {
          if (chance(i * k, j + k) > 0.72) continue;
          box(i * BLOCK + left, j * BLOCK + 26, 44, 34 + 60 * chance(j * k, i));
          pen.fillStyle = colours.house;
          pen.fill();
        }
      }),
    );
  const streets = [];
  each(centre.x, step, (i) => streets.push([i, along((way) => [i * step, centre.y + way])]));
  each(centre.y, step, (j) => streets.push([j, along((way) => [centre.x + way, j * step])]));
  const broad = Math.min(14, Math.max(1.5, step * scale * 0.07));
  for (const isEdge of [true, false])
    for (const [n, points] of streets.sort(([a], [b]) => (a % 6 === 0) - (b % 6 === 0))) {
      const isMain = n % 6 === 0;
      line(points);
      stroke(
        isEdge ? colours.edge : isMain ? colours.main : colours.road,
        (isMain ? 1.7 : 1) * broad + (isEdge ? 2 : 0),
      );
    }
  if (fix) {
    pen.beginPath();
    pen.arc(width / 2 + (fix.x - centre.x) * scale, height / 2 - (fix.y - centre.y) * scale, 8, 0, 7);
    pen.fillStyle = '#2f7de1';
    pen.fill();
    stroke('#fff', 3);
  }
}

let lookup = 0;
/** Shows the address of the pin. Only positions that the user has chosen are sent to the app. */
async function name(isChosen) {
  const { latitude, longitude } = toEarth(centre);
  const mine = ++lookup;
  const path = `/geocoding/v5/mapbox.places/${longitude.toFixed(6)},${latitude.toFixed(6)}.json`;
  const language = query.get('language') ?? 'en';
  const found = await ask('GET', `${path}?access_token=demo&limit=1&language=${language}`).catch(
    () => undefined,
  );
  if (mine !== lookup) return;
  const address = found?.features[0]?.place_name ?? '';
  place.textContent = address;
  const message = {
    type: 'locationChanged',
    longtitude: Number(longitude.toFixed(6)),
    latitude: Number(latitude.toFixed(6)),
    address,
  };
  if (isChosen) tell(JSON.stringify(message));
}

function moveTo(latitude, longitude) {
  centre = toMap(latitude, longitude);
  draw();
  name(false);
}
window.postChoosedLatLngToWeb = (latitude, longitude, fixLatitude, fixLongitude) => {
  if (fixLatitude !== undefined && (fixLatitude !== latitude || fixLongitude !== longitude))
    fix = toMap(fixLatitude, fixLongitude);
  if (latitude !== undefined) moveTo(latitude, longitude);
};
window.panToPoint = moveTo;
window.setMapType = (wanted) => {
  type = wanted || 'roadmap';
  draw();
};
const zoomTo = (level) => {
  zoom = Math.max(6, Math.min(19, level));
  draw();
};
window.zoomIn = () => zoomTo(zoom + 1);
window.zoomOut = () => zoomTo(zoom - 1);

const fingers = new Map();
let settled;
/** Start of a touch that may still be a tap. */
let tapped;
const spread = () => {
  const [a, b] = [...fingers.values()];
  return Math.hypot(a.x - b.x, a.y - b.y);
};
/** Moves the map under the pin, by pixels. */
const shift = (right, down) => {
  const scale = (256 * 2 ** zoom) / (2 * Math.PI * RADIUS);
  centre = { x: centre.x + right / scale, y: centre.y - down / scale };
  draw();
};
canvas.addEventListener('pointerdown', (event) => {
  canvas.setPointerCapture(event.pointerId);
  fingers.set(event.pointerId, event);
  tapped = fingers.size === 1 ? event : undefined;
  clearTimeout(settled);
  pin.classList.add('lifted');
});
canvas.addEventListener('pointermove', (event) => {
  const before = fingers.get(event.pointerId);
  if (!before) return;
  const wide = fingers.size > 1 && spread();
  fingers.set(event.pointerId, event);
  if (wide) return zoomTo(zoom + Math.log2(spread() / wide));
  if (tapped && Math.hypot(event.x - tapped.x, event.y - tapped.y) > 8) tapped = undefined;
  shift(before.x - event.x, before.y - event.y);
});
for (const end of ['pointerup', 'pointercancel'])
  canvas.addEventListener(end, (event) => {
    fingers.delete(event.pointerId);
    if (fingers.size) return;
    pin.classList.remove('lifted');
    if (tapped && end === 'pointerup')
      shift(event.x - canvas.clientWidth / 2, event.y - canvas.clientHeight / 2);
    settled = setTimeout(() => name(true), 250);
  });
canvas.addEventListener('wheel', (event) => zoomTo(zoom - Math.sign(event.deltaY) * 0.5), { passive: true });
addEventListener('resize', draw);
draw();
name(false);
