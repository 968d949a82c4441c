import { ApiEnvironmentList, createApiInfo } from './apiEnvironments';

const { PRODUCT } = ApiEnvironmentList;
const withAddress = (value: string) => ({
  ...PRODUCT,
  domain: { ...PRODUCT.domain, CHINA: { setting: 'S', value } },
});

test('all addresses follow from the base address, and single ones can be set', () => {
  const info = createApiInfo(withAddress('https://a.de/ sim=https://sim.de/'), 'CHINA', 'release', '');
  expect(info).toMatchObject({
    hostPort: 'https://a.de',
    webSocketPort: 'wss://a.de/push',
    sim: 'https://sim.de',
  });
  expect(createApiInfo(PRODUCT, 'OVERSEA', 'demo', 'http://localhost:8400').hostPort).toBe(
    'http://localhost:8400/api/oversea',
  );
});

test.each([
  ['no address', '', /S names no address/],
  ['a plain address', 'http://a.de', /S needs an https/],
  ['an unknown field', 'https://a.de simm=https://b.de', /unknown address "simm"/],
])('a release build refuses %s', (_name, value, message) => {
  expect(() => createApiInfo(withAddress(value), 'CHINA', 'release', 'http://localhost')).toThrow(message);
});
