import { isPageAddress, isPhoneAddress } from './links';
import { setGlobalApi } from './settings';

test('opens only secure pages and known schemes', () => {
  setGlobalApi({ h5Map: 'http://localhost:8400/map' } as never);
  const pages = [
    'https://a.de',
    'http://localhost:8400/x',
    'http://a.de',
    'javascript:alert(1)//https://a.de',
    'x',
  ];
  expect(pages.map(isPageAddress)).toEqual([true, true, false, false, false]);
  expect(['tel:1', 'mailto:a@b', 'market://x', 'file:///etc', 'intent://x'].map(isPhoneAddress)).toEqual([
    true,
    true,
    true,
    false,
    false,
  ]);
});
