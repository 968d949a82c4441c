import { expect, openSignedIn, tapUntil, test } from './fixtures';

test('the page about prices knows the house and closes itself; all others have a way back', async ({
  page,
  cloud,
}) => {
  await openSignedIn(page, cloud);
  await page.getByRole('tab', { name: 'Menu' }).tap();
  const entry = page.getByRole('button', { name: /^Electricity pricing/ });
  await entry.tap();
  const prices = page.frameLocator('iframe');
  await expect(prices.getByText('Lindenweg 12')).toBeVisible();
  const price = prices.getByLabel('Revenue per kWh');
  await expect(price).toHaveValue(/^0\.\d+$/);
  await price.fill('9');
  await prices.getByRole('button', { name: 'Save' }).tap();

  await prices.getByRole('button', { name: 'Contact customer service' }).tap();
  await page.getByRole('button', { name: 'Confirm' }).tap();
  await prices.getByRole('button', { name: 'Close' }).tap();
  await expect(entry).toBeVisible();
  await page.getByRole('tab', { name: 'Home' }).tap();
  await expect(page.getByText('Daily Income').locator('..')).toHaveText(/\d{3}/, { timeout: 5000 });
  await page.getByRole('tab', { name: 'Menu' }).tap();

  const leave = async () => {
    await page.getByTestId('back').tap();
    await expect(entry).toBeVisible();
  };
  await cloud.plan({ path: '/sub-price/mobile', delay: 60_000 });
  await entry.tap();
  await leave();

  await cloud.plan({ path: '/sub-price/mobile', status: 502, body: { error: 'Bad gateway' } });
  const retry = page.getByRole('button', { name: 'Reload' });
  await tapUntil(entry, retry);
  await tapUntil(retry, prices.getByText('Lindenweg 12'));
  await page.route('https://retailer.example/', (route) => route.fulfill({ body: 'Sign in' }));
  await prices.locator('body').evaluate(() => location.assign('https://retailer.example/'));
  await leave();
});

test("puts a rate together from the user's choices, and never claims to have saved it", async ({
  page,
  cloud,
}) => {
  await openSignedIn(page, cloud);
  await expect(page.getByRole('tab', { name: 'Menu' })).toBeVisible();
  await page.evaluate(() => navigationRef.navigate('SetElectricityTariffPolicyPage'));
  const shown = (name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true });
  await expect(shown(/^Utility Name/)).toBeDisabled();
  for (const [field, choice] of [
    ['Location', 'Munich'],
    ['Utility Name', 'Velmora'],
  ] as const) {
    await shown(new RegExp(`^${field}:`)).tap();
    await shown(choice).tap();
    await shown('Save').tap();
    await expect(shown(`${field}: ${choice}`)).toBeVisible();
  }
  await shown(/^Tariff Code:/).tap();
  await shown('VelmoraStrom PrimaKlima').tap();
  await expect(page.getByText('31.7 cent/kWh')).toBeVisible();
  await shown('Confirm and Save').tap();
  await expect(shown('Tariff Code: VelmoraStrom PrimaKlima')).toBeVisible();
  await shown('Next').tap();
  await expect(page.getByText(/^Permission denied/)).toBeVisible();
});

test('changes no price while people write it in full width, and then understands it', async ({
  page,
  cloud,
}) => {
  await openSignedIn(page, cloud);
  await expect(page.getByRole('tab', { name: 'Menu' })).toBeVisible();
  await page.evaluate(() => navigationRef.navigate('ElectricityPricePage', { houseId: '1001' }));
  const price = page.getByRole('textbox');
  await price.fill('0.2');
  await price.press('ArrowLeft');
  const keyboard = await page.context().newCDPSession(page);
  for (const text of ['３', '３。', '３。４円']) {
    const end = text.length;
    await keyboard.send('Input.imeSetComposition', { text, selectionStart: end, selectionEnd: end });
    await expect(price).toHaveValue(`0.${text}2`);
  }
  await keyboard.send('Input.insertText', { text: '３４' });
  await page.keyboard.type('1');
  await expect(price).toHaveValue('0.３４12');
  await price.blur();
  await expect(price).toHaveValue('0.3412');
});
