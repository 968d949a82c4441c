import { runInNewContext } from 'node:vm';
import { setGlobalApi } from '@/core/settings';
import { decideLoad, getOwnOrigin, onlyAt, toCall } from './pageRules';

const OWN = 'https://pages.example';

test.each([
  ['https://pages.example/next', false, 'here'],
  ['https://other.example/', false, 'here'],
  ['https://other.example/', true, 'phone'],
  ['https://pages.example.evil.example/', true, 'phone'],
  ['http://other.example/', false, 'phone'],
  ['alipays://pay', false, 'phone'],
  ['alipay://pay', false, 'phone'],
  ['itms-appss://apps.apple.com/app/id1', false, 'phone'],
  ['file:///data/app/tokens', false, 'nowhere'],
  ['javascript:alert(1)', false, 'nowhere'],
  ['about:blank', false, 'here'],
])('%s (own host only: %s) opens: %s', (address, isOwnHostOnly, way) => {
  setGlobalApi({} as never);
  expect(decideLoad(address, OWN, isOwnHostOnly)).toBe(way);
});

test('a script checks the address of the page when it runs', () => {
  const calls: unknown[] = [];
  const run = (origin: string) =>
    runInNewContext(onlyAt(getOwnOrigin({ uri: `${OWN}/start?a=1` }), toCall('setToken', ['secret'])), {
      location: { origin },
      setToken: (token: string) => calls.push(token),
    });
  run('https://other.example');
  run(OWN);
  expect(calls).toEqual(['secret']);
});

test('logs an error if the page lacks the function', () => {
  const console = { error: jest.fn() };
  expect(runInNewContext(onlyAt(OWN, toCall('missing', [])), { location: { origin: OWN }, console })).toBe(
    true,
  );
  expect(console.error).toHaveBeenCalledTimes(1);
});

test('values are never run as code', () => {
  const values = ["'); steal('", '"\\\n</script>', { name: '`' }, 0, null];
  const show = jest.fn();
  runInNewContext(toCall('show', values), { show });
  expect(JSON.parse(JSON.stringify(show.mock.lastCall))).toEqual(values);
});
