import type { Device } from '../devices';
import { createHistory } from '../history';
import { between, fridge, together } from '../loads';

const place = { latitude: 30.6021, longitude: 119.8703 };

const history = createHistory(
  {
    place,
    hasGrid: false,
    panels: [{ kilowattPeak: 1.72, tilt: 28, azimuth: 190, limit: 1600 }],
    consumers: [
      { habit: fridge(21, 70), isBackedUp: true },
      { habit: between(22, 18.2, 22.5, 110) },
      {
        habit: together(
          fridge(23, 30, 24),
          between(24, 7.1, 7.5, 650),
          between(25, 18.4, 19.1, 780),
          between(26, 13, 16.5, 65),
        ),
      },
    ],
    batteries: [{ capacity: 2800, power: 1200, reserve: 0.05 }],
    generator: 1500,
  },
  'PRC',
  '2025-05-20',
);

const partner = {
  brand: 131,
  state: 1,
  gatewayId: 300105,
  parentId: 300101,
  communicationMode: '2',
} as const;

/** A cabin in the bamboo hills without a grid: one unit for everything, and a generator for dark weeks. */
export const teaCabin = () => ({
  id: '1003',
  name: 'Tea garden cabin',
  address: '莫干山镇庾村8号, 德清县',
  ...place,
  timezone: 'PRC',
  powerMode: 'OFF_GRID',
  pvSystemGenerationType: 'ONLY_SELF_USE',
  hasBattery: '1',
  gridInterconnectionType: 'PV_BTR_USE',
  installedCapacity: '1.72',
  mergeElectricPrice: '0.54',
  currency: 'CNY',
  history,
  devices: [
    {
      ...partner,
      id: 300101,
      sn: 'GX4T28000417',
      type: 'MICRO_STORAGE_IN_ONE',
      name: 'Living room',
      model: 'GX-4T-ZA-2800',
      productId: '28_4848_48',
      parentId: 300105,
      source: { battery: 0, inputs: [0] },
    },
    {
      ...partner,
      id: 300102,
      sn: 'ZN4200031975',
      type: 'SOCKET',
      name: 'Fridge',
      model: 'ZN42',
      productId: '28_F00C4_52',
      source: { consumer: 0 },
    },
    {
      ...partner,
      id: 300103,
      sn: 'ZN4200031982',
      type: 'SOCKET',
      name: 'Terrace lights',
      model: 'ZN42',
      productId: '28_F00C4_52',
      source: { consumer: 1 },
    },
    {
      ...partner,
      id: 300104,
      sn: 'TRQ100056120',
      type: 'METER',
      name: 'Cabin meter',
      model: 'TRQ1',
      productId: '28_A0502_5',
      source: { part: 'grid' },
    },
    {
      ...partner,
      id: 300105,
      sn: '2801904417',
      type: 'COLLECTOR',
      name: 'Living room logger',
      model: 'GX-LINK',
      productId: '28_1801_18',
      gatewayId: undefined,
      parentId: undefined,
      isHidden: true,
    },
  ] satisfies Device[] as Device[],
});
