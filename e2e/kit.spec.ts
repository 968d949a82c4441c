import { type Cloud, expect, openSignedIn, test } from './fixtures';

type Page = Parameters<typeof openSignedIn>[0];
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

async function openKit(page: Page, cloud: Cloud) {
  await openSignedIn(page, cloud);
  await page.getByRole('tab', { name: 'Menu' }).tap();
  await page.getByText('开发者页面').tap();
  await button(page, 'Test').tap();
  await expect(page.getByRole('switch', { name: 'Dark' })).toBeVisible();
}

async function swipe(page: Page, from: { x: number; y: number }, down: number, right = 0) {
  const touch = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', part?: number) =>
    touch.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: part === undefined ? [] : [{ x: from.x + right * part, y: from.y + down * part }],
    });
  await send('touchStart', 0);
  for (let step = 1; step <= 8; step += 1) await send('touchMove', step / 8);
  await send('touchEnd');
}

test('a wheel follows the keys, the finger and the mouse wheel', async ({ page, cloud }) => {
  await openKit(page, cloud);
  const opener = button(page, 'YEAR_MONTH_DAY');
  const year = page.getByRole('spinbutton', { name: 'Year' });
  const readYear = async () => Number(await year.getAttribute('aria-valuetext'));
  await opener.tap();
  const first = await readYear();
  await year.press('ArrowUp');
  await expect.poll(readYear).toBe(first - 1);
  await button(page, 'Confirm').tap();
  await expect(page.getByTestId('choice')).toContainText(`"year":${first - 1}`);

  await opener.tap();
  // Wait until the sheet has arrived.
  await year.click({ trial: true });
  const { x, y, width, height } = (await year.boundingBox())!;
  const middle = { x: x + width / 2, y: y + height / 2 };
  await swipe(page, middle, 90);
  await expect.poll(readYear).toBeLessThan(first - 1);
  await page.mouse.move(middle.x, middle.y);
  await page.mouse.wheel(0, 600);
  await expect.poll(readYear).toBeGreaterThan(first);

  // The wheels do not move their sheet. Everywhere else it can be swiped down.
  const head = (await page.getByRole('heading', { name: 'YEAR_MONTH_DAY' }).boundingBox())!;
  await swipe(page, { x: head.x + 20, y: head.y + 10 }, 200);
  await expect(year).toHaveCount(0);
});

test('a slider follows a tap and a sideways swipe, and lets the page scroll', async ({ page, cloud }) => {
  await openKit(page, cloud);
  const slider = page.getByRole('slider', { name: 'Percent' });
  await slider.scrollIntoViewIfNeeded();
  const read = async () => Number(await slider.getAttribute('aria-valuenow'));
  const findMiddle = async () => {
    const { x, y, width, height } = (await slider.boundingBox())!;
    return { x: x + width / 2, y: y + height / 2 };
  };
  const first = await findMiddle();
  await swipe(page, first, -120);
  await expect.poll(async () => (await findMiddle()).y).toBeLessThan(first.y - 60);
  expect(await read()).toBe(60);

  await slider.tap();
  await expect.poll(read).toBe(50);
  await swipe(page, await findMiddle(), 0, 80);
  await expect.poll(read).toBeGreaterThan(65);
});

test('a dialog keeps the keyboard focus, and a page gives it back', async ({ page, cloud }) => {
  await openKit(page, cloud);
  const opener = button(page, 'Dangerous question');
  await opener.focus();
  await page.keyboard.press('Enter');
  await expect(page.getByRole('alertdialog', { name: 'Delete this device?' })).toBeVisible();
  await expect(opener).toHaveCount(0);
  for (const name of ['Cancel', 'Delete']) {
    await page.keyboard.press('Tab');
    await expect(button(page, name)).toBeFocused();
  }
  await page.keyboard.press('Escape');
  // First: the message does not stay long.
  await expect(page.getByRole('status')).toHaveText('No');
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await expect(opener).toBeFocused();

  await button(page, 'Back').first().press('Enter');
  await expect(button(page, 'Test')).toBeFocused();
});

test('messages are shown above an open frame', async ({ page, cloud }) => {
  await openKit(page, cloud);
  await button(page, 'Center').tap();
  const toast = page.getByRole('status').filter({ hasText: 'Above the frame' });
  const checkIsOnTop = (element: Element) => {
    (element as HTMLElement).style.setProperty('pointer-events', 'auto', 'important');
    return element.contains(document.elementFromPoint(innerWidth / 2, innerHeight / 2));
  };
  // On a busy machine a message can be gone before anybody looks.
  await expect(async () => {
    await button(page, 'Toast').last().tap();
    expect(await toast.evaluate(checkIsOnTop, undefined, { timeout: 2000 })).toBe(true);
  }).toPass();
});
