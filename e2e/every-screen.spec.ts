import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { type Cloud, expect, openSignedIn, restart, test } from './fixtures';

type Page = Parameters<typeof openSignedIn>[0];
interface Screens {
  navigate(name: string, params?: object): void;
  goBack(): void;
  isReady(): boolean;
  getCurrentRoute(): { name: string } | undefined;
  getRootState(): { routeNames: string[] };
}
interface Violation {
  id: string;
  help: string;
  nodes: { html: string }[];
}
declare global {
  /** Test builds provide it. */
  var navigationRef: Screens;
  /** Checks a page for screen readers and keyboards. */
  var axe: { run(page: Document, options: object): Promise<{ violations: Violation[] }> };
}
const AXE = require.resolve('axe-core/axe.min.js');

const TABS = ['Home', 'Device', 'Report', 'Menu'];
/** The first routes, the frame of the tabs, and pages for developers. */
const LEFT_OUT = ['Root', 'TabbarNavigator', 'TestPage', 'ApiLogListPage', 'ApiLogDetailPage'];
/** These end the session, so all other screens come before them. */
const LAST = ['ForgotPasswordPage', 'RegisterAccountPage'];
/** Parameters for screens that need some. Each feature has its own. */
const FEATURES = join(__dirname, '../src/features');
const PARAMS: Record<string, object> = Object.assign(
  {},
  ...readdirSync(FEATURES)
    .map((feature) => join(FEATURES, feature, 'samples.ts'))
    .filter(existsSync)
    .map((file) => require(file).samples),
);

/** Finds controls without a role, name or value, or with a misleading one. */
async function findUnreadable(): Promise<string[]> {
  const { violations } = await axe.run(document, {
    resultTypes: ['violations'],
    // These rules are for web sites, or for things that browsers do themselves.
    rules: { region: { enabled: false }, 'scrollable-region-focusable': { enabled: false } },
  });
  return violations.map(({ id, help, nodes }) => `${id}: ${help}: ${nodes[0]?.html}`);
}

/** Finds visible texts that are cut off, overflow or break within a word, and buttons outside their parents. */
function findFaults(): string[] {
  const faults = new Set<string>();
  const isShown = (element: Element) =>
    element.checkVisibility({ visibilityProperty: true, opacityProperty: true }) &&
    !element.closest('[aria-hidden=true]');

  /** Content that scrolls can be reached. Floating content may leave its parent, but not the screen. */
  const check = (name: string, box: DOMRect, from: Element) => {
    let isFloating = false;
    let isOutside = false;
    for (let around: Element | null = from; around; around = around.parentElement) {
      const { overflowX, overflowY, position, touchAction } = getComputedStyle(around);
      if (touchAction === 'none') return;
      const frame = around.getBoundingClientRect();
      const isWide = box.left < frame.left - 1 || box.right > frame.right + 1;
      const isHigh = box.top < frame.top - 3 || box.bottom > frame.bottom + 3;
      const isCut = (isWide && overflowX === 'hidden') || (isHigh && overflowY === 'hidden');
      if (isCut) return faults.add(`cut off: ${name}`);
      isOutside ||= isWide && !isFloating;
      if (/auto|scroll/.test(overflowX)) return;
      if (/auto|scroll/.test(overflowY)) break;
      isFloating ||= position === 'absolute';
    }
    if (isOutside) faults.add(`sticks out: ${name}`);
  };

  // Checks each word, because the space at the end of a line may overflow.
  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const { currentNode: text } = texts;
    if (!text.parentElement || !isShown(text.parentElement)) continue;
    for (const { index, 0: word } of (text.textContent ?? '').matchAll(/\S+/g)) {
      const range = document.createRange();
      range.setStart(text, index);
      range.setEnd(text, index + word.length);
      check(`"${text.textContent}"`, range.getBoundingClientRect(), text.parentElement);
      const lines = new Set([...range.getClientRects()].map(({ top }) => Math.round(top)));
      if (lines.size > 1 && /^\P{L}*\p{L}+\P{L}*$/u.test(word))
        faults.add(`breaks a word: "${text.textContent}"`);
    }
    const { scrollHeight, clientHeight } = text.parentElement;
    const isClamped = getComputedStyle(text.parentElement).webkitLineClamp !== 'none';
    if (isClamped && scrollHeight > clientHeight + 1) faults.add(`cut off: "${text.textContent}"`);
  }
  for (const button of document.querySelectorAll('[role=button], [role=radio], [role=tab], [role=switch]')) {
    const { position } = getComputedStyle(button);
    if (!button.parentElement || !isShown(button) || position === 'absolute') continue;
    const name = button.getAttribute('aria-label') ?? button.textContent;
    check(`button "${name}"`, button.getBoundingClientRect(), button.parentElement);
  }
  return [...faults];
}

/** Resolves when all animations have ended, except for endless ones. */
const rest = () =>
  Promise.allSettled(
    document
      .getAnimations()
      .filter(({ effect }) => effect?.getComputedTiming().endTime !== Number.POSITIVE_INFINITY)
      .map(({ finished }) => finished),
  );

/** Counts pending requests, so that a screen is only checked once it is complete. */
function watchRequests(page: Page) {
  const pending = new Set<unknown>();
  page.on('request', (request) => pending.add(request));
  for (const end of ['requestfinished', 'requestfailed'] as const)
    page.on(end as 'requestfinished', (request) => pending.delete(request));
  // The steps of a wizard are a progress bar too, but have a value.
  const loading = page.locator('[role=progressbar]:not([aria-valuenow])').filter({ visible: true });
  return async (name: string) => {
    await page.evaluate(
      () => new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done))),
    );
    await expect(loading, `${name} loads`).toHaveCount(0);
    await expect.poll(() => pending.size, `${name} asks`).toBe(0);
  };
}

async function openWithLargestText(page: Page, cloud: Cloud) {
  await page.setViewportSize({ width: 360, height: 640 });
  await page.addInitScript({ path: AXE });
  await page.addInitScript(() => {
    localStorage.setItem('hasLongWords', 'true');
    localStorage.setItem('IS_NEED_SHOW_FONT_SET_TIPS', '"maximum"');
  });
  // On phones texts in rows do not shrink by themselves, and have no least width.
  await page.addInitScript(() =>
    addEventListener('DOMContentLoaded', () => {
      const rules = ':where([dir=auto]) { flex-shrink: 0; min-width: 0; max-width: 100%; }';
      document.head.append(Object.assign(document.createElement('style'), { textContent: rules }));
    }),
  );
  const settle = watchRequests(page);
  await openSignedIn(page, cloud);
  await expect(page.getByRole('tab').last()).toBeVisible();
  return settle;
}

/** Several workers share the screens to save time. */
const WALKERS = 4;
for (let walker = 0; walker < WALKERS; walker += 1) {
  test(`every screen can be read with eyes and ears, in the largest text too (${walker + 1} of ${WALKERS})`, async ({
    page,
    cloud,
  }) => {
    test.setTimeout(300_000);
    const settle = await openWithLargestText(page, cloud);
    const names = await page.evaluate(() => navigationRef.getRootState().routeNames);
    const others = names.filter((name) => ![...LEFT_OUT, ...LAST].includes(name));
    const screens = [...TABS, ...others, ...LAST];
    const open = async (name: string) => {
      await page.evaluate(
        ([route, params]) => navigationRef.navigate(route as string, params as object),
        TABS.includes(name) ? ['TabbarNavigator', { screen: name }] : [name, PARAMS[name]],
      );
      await settle(name);
    };
    // The full-screen chart shows the data of the report below it.
    await open('Report');

    const faults: Record<string, string[]> = {};
    for (const name of screens.filter((_, position) => position % WALKERS === walker)) {
      await open(name);
      const shown = await page.evaluate(() => navigationRef.getCurrentRoute()?.name);
      if (shown !== name) {
        faults[name] = [`opens ${shown ?? 'nothing'}: does it need parameters?`];
        await restart(page);
        await expect(page.getByRole('tab').last()).toBeVisible();
        continue;
      }
      const judge = async () => [
        ...(await page.evaluate(findFaults)),
        ...(await page.evaluate(findUnreadable)),
      ];
      let found = await judge();
      if (found.length) {
        // Content that is still sliding or fading in is cut off and pale.
        await page.evaluate(rest);
        found = await judge();
      }
      if (process.env.SHOTS) await page.screenshot({ path: `${process.env.SHOTS}/${name}.png` });
      if (found.length) faults[name] = found;
      if (!TABS.includes(name)) await page.evaluate(() => navigationRef.goBack());
    }
    expect(faults).toEqual({});
  });
}
