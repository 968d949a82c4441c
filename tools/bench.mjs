// npm run bench: how fast the app starts on a phone. Prints figures, fails nothing.
// `workMs` times a fixed piece of work: compare only figures taken while it is alike.
import { spawn } from 'node:child_process';
import { chromium } from 'playwright-core';
import { buildForBrowser, installPackages } from './build.mjs';

const PORT = 8477;
const ADDRESS = `http://localhost:${PORT}`;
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
    if (text.test(document.body?.innerText ?? '')) window.markerMs = performance.now();
    else requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
}

/** A fixed piece of work of the kind that apps do when they start. */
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

async function measure(browser, { marker, cpu, prepare }) {
  const context = await browser.newContext(PHONE);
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
  await page.goto(ADDRESS, { waitUntil: 'commit' });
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

const scenarios = {
  'first screen of a cleared app': { marker: 'Country|Region|QUORVEL', cpu: 4 },
};

installPackages();
await buildForBrowser();
const server = spawn(process.execPath, ['--import', 'tsx', 'tools/serve.ts', '--port', String(PORT)], {
  stdio: ['ignore', 'pipe', 'inherit'],
});
await new Promise((done) => server.stdout.once('data', done));
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' });
try {
  for (const [name, scenario] of Object.entries(scenarios)) {
    const results = [];
    while (results.length < RUNS) results.push(await measure(browser, scenario));
    const medians = Object.keys(results[0]).map((key) => [key, median(results.map((result) => result[key]))]);
    console.log(name, Object.fromEntries(medians));
  }
} finally {
  await browser.close();
  server.kill();
}
