/** Bought last week. Nothing is installed yet. */
export const millHouse = () => ({
  id: '1004',
  name: 'Mill house',
  address: 'Seestraße 3, 14467 Potsdam',
  latitude: 52.4051,
  longitude: 13.0668,
  timezone: 'Europe/Berlin',
  powerMode: 'GRID',
  pvSystemGenerationType: 'SELF_USE_AND_SALE',
  hasBattery: '0',
  gridInterconnectionType: 'EXCESS',
  installedCapacity: '6',
  mergeElectricPrice: '0.29',
  currency: 'EUR',
  devices: [],
});
