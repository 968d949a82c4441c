export interface TariffCodeInfo {
  title: string;
  /** `basic` in EUR per month, `fixed` in cents per kWh. */
  tariff: { basic: number; fixed: number };
}

export const LOCATIONS = ['Munich'];
export const UTILITY_NAMES = ['Velmora'];
export const TARIFF_CODES: TariffCodeInfo[] = [
  { title: 'VelmoraStrom PrimaPure climate', tariff: { basic: 6.69, fixed: 31.31 } },
  { title: 'VelmoraStrom PrimaKlima', tariff: { basic: 6.89, fixed: 31.7 } },
  { title: 'Velmora green electricity community', tariff: { basic: 10.03, fixed: 32.36 } },
  { title: 'Velmora green electricity community prosumer', tariff: { basic: 10.03, fixed: 31.56 } },
];

/** Rate at which the sample house sells electricity. */
export const EXPORT_RATE = {
  location: 'Munich',
  utilityName: 'Velmora',
  tariffCode: 'Velmora green electricity community prosumer',
};

export const findTariffCode = (title: string | undefined): TariffCodeInfo | undefined =>
  TARIFF_CODES.find((code) => code.title === title);

/** Returns the rows whose name contains the typed text. */
export const search = <Row>(rows: Row[], getName: (row: Row) => string, keyword: string): Row[] =>
  rows.filter((row) => getName(row).toLowerCase().includes(keyword.toLowerCase()));
