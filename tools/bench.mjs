// npm run bench: how fast the app starts on a phone. Prints figures, fails nothing.
// `workMs` times a fixed piece of work: compare only figures taken while it is alike.
import { createHash } from 'node:crypto';
import { once } from 'node:events';
import { AFTERNOON, beginInTheAfternoon } from './afternoon.mjs';
import { charts, measureChart } from './benchCharts.mjs';
import { findBrowser } from './browser.mjs';
import { buildForBrowser, bundleForBrowser } from './build.mjs';
import { installPackages } from './packages.mjs';
import { start } from './processes.mjs';

const ADDRESS = 'http://localhost:8477';
/** Time that any app of this kind needs before it can show something of its own. */
const EMPTY_PAGE = { folder: 'tools/emptyPage', dist: 'dist/empty-page', address: 'http://localhost:8478' };
const RUNS = Number(process.argv[2] ?? 5);
const MBIT = 1e6 / 8;
const FAST_4G = { offline: false, downloadThroughput: 9 * MBIT, uploadThroughput: 1.5 * MBIT, latency: 85 };
const PHONE = { viewport: { width: 390, height: 844 }, deviceScaleFactor: 3, isMobile: true, hasTouch: true };

/** Runs in the page: notes when the marker is on screen and how long tasks block. */
function watch(pattern) {
  const text = new RegExp(pattern);
  window.blockedMs = 0;
  new PerformanceObserver((list) => {
    for (const task of list.getEntries()) window.blockedMs += task.duration - 50;
  }).observe({ type: 'longtask', buffered: true });
  const look = () => {
    // biome-ignore lint/performance/useDomNodeTextContent: hidden texts do not count
    if (text.test(document.body?.innerText ?? '')) window.markerMs = performance.now();
    else requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
}

/** A fixed amount of typical start-up work, for comparing machines. */
function work() {
  const begin = performance.now();
  for (let round = 0; round < 10; round++) {
    const rows = Array.from({ length: 2000 }, (_, id) => ({ id, name: `row ${id * round}` }));
    const copy = JSON.parse(JSON.stringify(rows)).sort((a, b) => a.name.localeCompare(b.name));
    document.body.innerHTML = copy.map(({ id, name }) => `<p id="${id}">${name}</p>`).join('');
    document.body.getBoundingClientRect();
  }
  return performance.now() - begin;
}

async function measure(browser, { marker, cpu, prepare, address = ADDRESS }) {
  const context = await browser.newContext(PHONE);
  await beginInTheAfternoon(context);
  await prepare?.(context);
  const page = await context.newPage();
  const cdp = await context.newCDPSession(page);
  const scripts = new Set();
  let scriptBytes = 0;
  cdp.on('Network.responseReceived', ({ requestId, response }) => {
    if (response.mimeType.includes('javascript')) scripts.add(requestId);
  });
  cdp.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    if (scripts.has(requestId)) scriptBytes += encodedDataLength;
  });
  await cdp.send('Network.enable');
  await cdp.send('Network.emulateNetworkConditions', FAST_4G);
  await cdp.send('Emulation.setCPUThrottlingRate', { rate: cpu });
  await page.addInitScript(watch, marker);
  await page.goto(address, { waitUntil: 'commit' });
  await page.waitForFunction('window.markerMs', null, { polling: 100, timeout: 60_000 });
  const scriptKB = scriptBytes / 1e3;
  const { shownMs, blockedMs } = await page.evaluate(() => ({
    shownMs: window.markerMs,
    blockedMs: window.blockedMs,
  }));
  await cdp.send('HeapProfiler.collectGarbage');
  const { usedSize } = await cdp.send('Runtime.getHeapUsage');
  await page.goto('about:blank');
  const workMs = await page.evaluate(work);
  await context.close();
  return { shownMs, blockedMs, scriptKB, heapMB: usedSize / 1e6, workMs };
}

const median = (values) => Math.round(values.sort((a, b) => a - b)[values.length >> 1] * 10) / 10;

/** Stores the session of the demo user in the browser. */
async function signIn(context) {
  const answer = await fetch(`${ADDRESS}/api/oversea/oauth2-s/oauth/token`, {
    method: 'POST',
    body: new URLSearchParams({
      grant_type: 'mdc_password',
      identity_type: '2',
      username: 'demo@example.com',
      password: createHash('sha256').update('Demo1234').digest('hex'),
      client_id: 'bench',
      system: 'QUORVEL',
    }),
  });
  const { access_token: token } = await answer.json();
  const stored = {
    dataCenterKey: '"FOREIGN_1"',
    default_house: '{"houseId":"1001","houseName":"Lindenweg 12"}',
    'secure.ACCESS_TOKEN': `bearer ${token}`,
    'secure.ACCESS_TOKEN_NO_TYPE': token,
  };
  await context.addInitScript((values) => Object.assign(localStorage, values), stored);
}

const scenarios = {
  'an empty page': { marker: 'Nothing', cpu: 4, address: EMPTY_PAGE.address },
  'first screen of a cleared app': { marker: 'select your region', cpu: 4 },
  'live power of a signed-in user': { marker: '\\d\\s?k?W\\b', cpu: 1, prepare: signIn },
  'the same on a slow phone': { marker: '\\d\\s?k?W\\b', cpu: 4, prepare: signIn },
};

async function serve(address, dist) {
  const args = ['--import', 'tsx', 'demo-cloud/server.ts', '--port', new URL(address).port, '--dist', dist];
  const server = start(process.execPath, args, { stdio: ['ignore', 'pipe', 'inherit'] });
  await once(server.stdout, 'data');
  await fetch(`${address}/_demo/reset`, { method: 'POST', body: JSON.stringify({ now: AFTERNOON }) });
}

await installPackages();
await buildForBrowser();
await bundleForBrowser(EMPTY_PAGE.folder, EMPTY_PAGE.dist);
await serve(ADDRESS, 'dist');
await serve(EMPTY_PAGE.address, EMPTY_PAGE.dist);
const { chromium } = await import('playwright-core');
const browser = await chromium.launch({ executablePath: await findBrowser() });
const results = Object.fromEntries(Object.keys({ ...scenarios, ...charts }).map((name) => [name, []]));
// Take turns, so that a slow moment of the machine affects all scenarios alike.
for (let run = 0; run < RUNS; run++) {
  for (const [name, scenario] of Object.entries(scenarios))
    results[name].push(await measure(browser, scenario));
  for (const [name, chart] of Object.entries(charts))
    results[name].push(await measureChart(browser, chart, { phone: PHONE, address: ADDRESS, signIn }));
}
for (const [name, runs] of Object.entries(results)) {
  const medians = Object.keys(runs[0]).map((key) => [key, median(runs.map((result) => result[key]))]);
  console.log(name, Object.fromEntries(medians));
}
const [empty, first] = ['an empty page', 'first screen of a cleared app'].map((name) =>
  median(results[name].map(({ shownMs }) => shownMs)),
);
console.log(`The first screen takes ${(first / empty).toFixed(2)} times as long as an empty page.`);
process.exit();
