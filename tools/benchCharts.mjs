// Measures how fast a chart with many series appears and follows a finger on a slow phone.
import { beginInTheAfternoon } from './afternoon.mjs';

const CPU = 4;
const STEPS = 7;

const REPORT = {
  houseId: '1001',
  powerByGridAnswerKey: 'GRID',
  solarUsageAnswerKey: 'SELF_USE_AND_SALE',
  equippedWithBatteryAnswerKey: '1',
  gridKey: 'BATTERY_BACKUP',
  dayParameterKeyList: [
    ...['generationPower', 'dynamoGenPower', 'usePower', 'upsPower', 'gridPower'],
    ...['buyPower', 'batterySoc', 'chargePower', 'dischargePower'],
  ],
};
/** Values of an inverter, in W and V. */
const HISTORY = {
  DAY: ['APo_t1', 'PVTP', 'F_POWER', 'E_Puse_t1', 'B_P1', 'DP1', 'DP2', 'DV1', 'DV2', 'AV1'],
};

const findButton = (page, name) => page.getByRole('button', { name });

/** Stored selection of values, and the button that opens the chart. */
export const charts = {
  'a day with nine series in the report': {
    stored: { CHART_PARAMETER: JSON.stringify(REPORT) },
    findWay: async (page) => page.getByRole('tab', { name: 'Report' }),
  },
  'a day with ten values of a device': {
    stored: { DEVICE_PARAM_20001_0_5411_1: JSON.stringify(JSON.stringify(HISTORY)) },
    async findWay(page) {
      await page.getByRole('tab', { name: 'Device' }).tap();
      await findButton(page, /Roof south.*SN/).tap();
      await findButton(page, 'Ignore').tap();
      await findButton(page, 'More device information').tap();
      return findButton(page, 'Historical');
    },
  },
};

/** Runs in the page: notes when the chart's answer was read and when its lines are painted. */
function watch(stored) {
  Object.assign(localStorage, stored, { IS_NEED_SHOW_FONT_SET_TIPS: 'false' });
  const { fetch } = window;
  window.fetch = async (...asked) => {
    const response = await fetch(...asked);
    const text = response.text.bind(response);
    response.text = async () => {
      const answer = await text();
      if (/stats\/day|field\/list/.test(response.url)) window.answeredMs = performance.now();
      return answer;
    };
    return response;
  };
  const countLines = () =>
    [...document.querySelectorAll('svg path[fill=none]')].filter(
      (path) => path.getAttribute('d').length > 500,
    ).length;
  let isDrawn = false;
  const look = () => {
    const hasLines = countLines() > 4;
    if (hasLines && !isDrawn) requestAnimationFrame(() => (window.drawnMs = performance.now()));
    isDrawn = hasLines;
    requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
}

const median = (values) => values.sort((a, b) => a - b)[values.length >> 1];

async function drag(page, cdp) {
  const { x, y, width } = await page.getByRole('slider').boundingBox();
  const touch = (type, at) =>
    cdp.send('Input.dispatchTouchEvent', { type, touchPoints: at ? [{ x: at, y: y + 60 }] : [] });
  const getBusyMs = async () => {
    const { metrics } = await cdp.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'TaskDuration').value * 1000;
  };
  // Count only the time in which the page was busy, not that of other processes.
  await cdp.send('Performance.enable', { timeDomain: 'threadTicks' });
  await touch('touchStart', x + 50);
  await page.waitForTimeout(300);
  const before = await getBusyMs();
  let moves = 0;
  for (let at = x + 51; at < x + width - 50; at += 3, moves++) await touch('touchMove', at);
  const after = await getBusyMs();
  await touch('touchEnd');
  return (after - before) / moves;
}

export async function measureChart(browser, { stored, findWay }, { phone, address, signIn }) {
  const context = await browser.newContext(phone);
  await beginInTheAfternoon(context);
  await signIn(context);
  await context.addInitScript(watch, stored);
  const page = await context.newPage();
  const cdp = await context.newCDPSession(page);
  const waitForLines = () => page.waitForFunction('window.drawnMs', null, { polling: 'raf' });
  await page.goto(address);
  const way = await findWay(page);
  await way.waitFor();
  await page.waitForTimeout(3000);
  await cdp.send('Emulation.setCPUThrottlingRate', { rate: CPU });

  const begin = await page.evaluate('performance.now()');
  await way.tap();
  await waitForLines();
  const firstChartMs = (await page.evaluate('window.drawnMs')) - begin;

  const steps = [];
  for (let step = 0; step < STEPS; step++) {
    await page.waitForTimeout(1000);
    await page.evaluate('window.drawnMs = 0');
    await findButton(page, 'Earlier').tap();
    await waitForLines();
    steps.push(await page.evaluate('window.drawnMs - window.answeredMs'));
  }
  await page.waitForTimeout(1000);
  const dragMsPerMove = await drag(page, cdp);
  await context.close();
  return { firstChartMs, answerToChartMs: median(steps), dragMsPerMove };
}
