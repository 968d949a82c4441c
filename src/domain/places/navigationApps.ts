import { Linking, Platform } from 'react-native';
import { HudUtil } from '@/core/hud';
import { i18nt, type TextKey } from '@/core/i18n';
import { checkIsSupportLocation } from '@/core/phone/location';
import { checkAndRequestPermissionForLocation } from '@/core/phone/permissions';
import { wait } from '@/store/waits';
import type { Position } from './model';
import { getPhoneLocation } from './phonePosition';

interface MapApp {
  key: number;
  title: TextKey;
}
export const MapType = {
  BAIDU: { key: 1, title: 'own_map_app_baidu' },
  AMAP: { key: 2, title: 'own_map_app_amap' },
  GOOGLE: { key: 3, title: 'own_map_app_google' },
  QQ: { key: 4, title: 'own_map_app_tencent' },
  iOS: { key: 5, title: 'own_map_app_apple' },
} as const satisfies Record<string, MapApp>;
const { BAIDU, AMAP, GOOGLE, QQ, iOS } = MapType;

/** Route from the phone to a house. In mainland China both positions are in GCJ-02, like its maps. */
interface Way {
  from: Position;
  to: Position;
  address: string;
}
type Link = (way: Way) => string;

const APP_ID = 'com.quorvel.smart';
const at = ({ latitude, longitude }: Position) => `${latitude},${longitude}`;
const eastFirst = ({ latitude, longitude }: Position) => `${longitude},${latitude}`;
const link = (start: string, query: Record<string, string | number>) =>
  `${start}?${Object.entries(query)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&')}`;

const baidu: Link = ({ from, to, address }) =>
  link('baidumap://map/direction', {
    origin: at(from),
    destination: address ? `name:${address}|latlng:${at(to)}` : at(to),
    coord_type: 'gcj02',
    mode: 'driving',
    src: APP_ID,
  });
const amap =
  (start: string): Link =>
  ({ from, to, address }) =>
    link(start, {
      sourceApplication: APP_ID,
      slat: from.latitude,
      slon: from.longitude,
      dlat: to.latitude,
      dlon: to.longitude,
      dname: address,
      dev: 0,
      t: 0,
    });
const tencent: Link = ({ from, to, address }) =>
  link('qqmap://map/routeplan', {
    type: 'drive',
    fromcoord: at(from),
    tocoord: at(to),
    to: address,
    referer: APP_ID,
  });

/**
 * Link of each app by system, in the order in which they are offered. Phones only tell whether an app is there if its
 * scheme is in `app.json` (iPhones) or `tools/withAndroid.js`.
 */
const LINKS: Partial<Record<typeof Platform.OS, [MapApp, Link][]>> = {
  ios: [
    [iOS, ({ from, to }) => link('maps://', { saddr: at(from), daddr: at(to), dirflg: 'd' })],
    [BAIDU, baidu],
    [AMAP, amap('iosamap://path')],
    [
      GOOGLE,
      ({ from, to }) =>
        link('comgooglemaps://', { saddr: at(from), daddr: at(to), directionsmode: 'driving' }),
    ],
    [QQ, tencent],
  ],
  android: [
    [BAIDU, baidu],
    [AMAP, amap('amapuri://route/plan/')],
    [GOOGLE, ({ to }) => `google.navigation:q=${at(to)}&mode=d`],
    [QQ, tencent],
  ],
  // Browsers cannot open apps, only the web pages that some of them have.
  web: [
    [
      AMAP,
      ({ from, to, address }) =>
        link('https://uri.amap.com/navigation', {
          from: eastFirst(from),
          to: `${eastFirst(to)},${address}`,
          mode: 'car',
          coordinate: 'gaode',
        }),
    ],
    [
      GOOGLE,
      ({ from, to }) =>
        link('https://www.google.com/maps/dir/', {
          api: 1,
          origin: at(from),
          destination: at(to),
          travelmode: 'driving',
        }),
    ],
  ],
};

interface InstalledApp extends MapApp {
  url: string;
}
async function findInstalledApps(way: Way): Promise<InstalledApp[]> {
  const apps = (LINKS[Platform.OS] ?? []).map(([app, getLink]) => ({ ...app, url: getLink(way) }));
  const isInstalled = await Promise.all(apps.map(({ url }) => Linking.canOpenURL(url).catch(() => false)));
  return apps.filter((_, index) => isInstalled[index]);
}

const sayNoApp = () => HudUtil.showToast(i18nt('own_no_navigation_app'));
const start = ({ url }: { url: string }) => Linking.openURL(url).catch(sayNoApp);

async function findPhone(): Promise<Position | null> {
  const answer = await wait(() => getPhoneLocation({ isNeedAddress: false }));
  return answer?.isSuccess ? answer.data : null;
}

export interface NavigationTarget {
  lat?: number | string | null;
  lon?: number | string | null;
  address?: string | null;
}
/** Opens the way to a house in a navigation app that the user chooses. On the kit's page only. */
export async function startNavigateByLocal({ lat, lon, address }: NavigationTarget): Promise<void> {
  const to = { latitude: Number(lat), longitude: Number(lon) };
  if (!to.latitude || !to.longitude) return;
  if (!(await checkIsSupportLocation())) {
    HudUtil.showToast(i18nt('ble_config_error_code_1013'));
    return;
  }
  if (!(await checkAndRequestPermissionForLocation())) return;
  const from = await findPhone();
  if (!from) {
    HudUtil.showToast(i18nt('own_no_position'));
    return;
  }

  const apps = await findInstalledApps({ from, to, address: address ?? '' });
  const [first, ...others] = apps;
  if (!first) sayNoApp();
  else if (others.length === 0) await start(first);
  else
    HudUtil.updateSheet({
      // Tencent's app is used only if there is no other.
      list: apps
        .filter(({ key }) => key !== QQ.key)
        .map((app) => ({ ...app, id: app.key, title: i18nt(app.title) })),
      pickedCallback: (app) => void start(app),
    });
}
