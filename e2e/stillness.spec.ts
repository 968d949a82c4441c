import { expect, openHouse, test } from './fixtures';

/** Notes each button that leaves the height at which it was drawn first. */
function watchButtons() {
  const heights = new WeakMap<Element, number>();
  const moved = new Set<string>();
  Object.assign(window, { moved });
  const look = () => {
    for (const button of document.querySelectorAll('[role=button], [role=switch], [role=tab]')) {
      const { top, height } = button.getBoundingClientRect();
      if (!height) continue;
      const first = heights.get(button) ?? top;
      heights.set(button, first);
      const name = button.getAttribute('aria-label') ?? button.textContent;
      if (Math.abs(top - first) > 1) moved.add(`${name}: ${first} to ${top}`);
    }
    requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
}

// The second house has fewer cards on Home than most, and no dynamic prices.
for (const house of ['1001', '1002'])
  test(`no button moves once it is drawn, however late the answers come (${house})`, async ({
    page,
    cloud,
  }) => {
    await page.addInitScript(watchButtons);
    await cloud.plan({ path: '*', delay: 700, times: 200 });
    await openHouse(page, cloud, house, 'My house');
    const button = (name: string | RegExp) => page.getByRole('button', { name });
    await expect(button('Launch Now')).toBeVisible();
    await page.getByRole('tab', { name: 'Menu' }).tap();
    await expect(button(/^Report a problem/)).toBeVisible();
    await button('Sharing').tap();
    await expect(page.getByRole('switch', { name: 'Data sharing control' })).toBeVisible();
    expect(await page.evaluate(() => [...(window as unknown as { moved: Set<string> }).moved])).toEqual([]);
  });
