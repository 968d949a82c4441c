import { buildSettings } from './buildSettings';

/**
 * "demo": behaves as a release, on the demo cloud. "test": debug mode, on the demo cloud.
 * "release": only addresses that the build settings name, over https and wss.
 */
export type Flavor = 'demo' | 'test' | 'release';

/** Paths below the base address of a data centre. A test environment may have its own. */
const PATHS = {
  hostPort: '',
  ipPort: '/ip',
  adPort: '/ad',
  deviceControlPort: '/application/deviceControl',
  chargePort: '/download/h5/recharge/#/appCharge',
  insurancePort: '/download/h5/quorvel-insurance/#/product/list',
  sim: '/sim',
  mapbox: '/geocoding',
  googleMap: '/maps/api',
  amap: '/amap',
  h5Map: '/map/quorvel-pro-3/v1.0.5',
  h5PlantChart: '/chart/quorvelbusiness-3-rn/detail-chart/v0.0.5/index.html',
  h5Message: '/h5',
  deviceConfigPort: '',
  h5ElectricPrice: '/sub-price/mobile#/mobile/electricityPriceConfig',
  h5FirmwareUpgrade: '/sub-otaupgrade/',
  webSocketPort: '/push',
} as const;

export type ApiInfo = Record<keyof typeof PATHS, string>;
export type DomainType = 'CHINA' | 'OVERSEA';

export interface ApiEnvironment {
  id: number;
  key: string;
  title: string;
  /** Base address of each data centre, followed by single addresses as `field=address`, separated by spaces. */
  domain: Record<DomainType, { setting: string; value: string | undefined }>;
  paths?: Partial<ApiInfo>;
}

const row = (
  id: number,
  key: string,
  title: string,
  name: 'DEV' | 'UAT' | 'UAT_OUT' | 'PET' | 'PRE' | 'PRODUCT',
  paths?: Partial<ApiInfo>,
): ApiEnvironment => ({
  id,
  key,
  title,
  domain: {
    CHINA: { setting: `EXPO_PUBLIC_API_${name}_CHINA`, value: buildSettings[`api${name}China`] },
    OVERSEA: { setting: `EXPO_PUBLIC_API_${name}_OVERSEA`, value: buildSettings[`api${name}Oversea`] },
  },
  paths,
});

const testCharge = { chargePort: '/alipayH5/#/appCharge' };
const testChart = { h5PlantChart: '/app-pro/detail-chart/index.html' };
const testMap = { h5Map: '/app-home/map/quorvelpro3/v1.0.5' };

export const ApiEnvironmentList = {
  DEVELOP: row(0, 'Dev', '开发环境', 'DEV', { ...testMap, ...testChart }),
  UAT: row(1, 'Uat', '测试环境', 'UAT', { ...testMap, ...testChart, ...testCharge }),
  UAT_OUT: row(4, 'UatOut', '外部测试环境', 'UAT_OUT', { ...testChart, ...testCharge }),
  PET: row(2, 'Pet', '压测环境', 'PET', { ...testMap, ...testChart, ...testCharge }),
  PRE: row(3, 'PRE', '灰度环境', 'PRE', { h5Map: '/map/quorvel-hems/v1.0.1' }),
  PRODUCT: row(99, 'Product', '生产环境', 'PRODUCT'),
} satisfies Record<string, ApiEnvironment>;

export const getApiEnvironmentList = (): ApiEnvironment[] =>
  Object.values(ApiEnvironmentList).sort((a, b) => a.id - b.id);

const toWebSocket = (address: string) => address.replace(/^http/, 'ws');

/** Throws an error with the setting's name if a release build has no address, or an unsafe one. */
export function createApiInfo(
  environment: ApiEnvironment,
  domainType: DomainType,
  flavor: Flavor,
  demoCloud: string,
): ApiInfo {
  const { setting, value } = environment.domain[domainType];
  const isRelease = flavor === 'release';
  const demo = isRelease ? '' : `${demoCloud}/api/${domainType.toLowerCase()}`;
  const [first = '', ...single] = (value || demo).trim().split(/\s+/);
  if (!first) throw new Error(`The build setting ${setting} names no address.`);
  const trim = (address: string) => address.replace(/\/+$/, '');
  const base = trim(first);

  const paths = { ...PATHS, ...environment.paths };
  const info = Object.fromEntries(
    Object.entries(paths).map(([field, path]) => [field, base + path]),
  ) as ApiInfo;
  info.webSocketPort = toWebSocket(info.webSocketPort);
  for (const entry of single) {
    const [field = '', address = ''] = entry.split(/=(.*)/s);
    if (!(field in PATHS))
      throw new Error(`The build setting ${setting} names an unknown address "${field}".`);
    const name = field as keyof ApiInfo;
    info[name] = PATHS[name].endsWith('/') ? address : trim(address);
  }
  // A comma between two addresses would otherwise count as a part of the first one's host.
  const unsafe = Object.entries(info).find(
    ([, address]) => !/^(https|wss):\/\/[^/?#,;]+([/?#]|$)/.test(address),
  );
  if (isRelease && unsafe)
    throw new Error(`The build setting ${setting} needs an https or wss address for "${unsafe[0]}".`);
  return info;
}
