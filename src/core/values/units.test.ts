import { AppConfig } from '@/config/AppConfig';
import { DecimalPointType, TemperatureUnitType } from '@/config/enums';
import { changeLanguage } from '../i18n';
import { setGlobalDecimalPointType, setGlobalTemperaturnUnit } from '../settings';
import {
  convert,
  convert2F,
  currencyUnitCovert,
  floatFix,
  format,
  RoundingMode,
  showDecimalPoint,
  temperatureUnitConvert,
  UnitType,
  unitConvert,
  ValueBean,
} from './units';
import { convert_halfup } from './units.unused';

const read = ({ value, unit, scale }: ValueBean) => [value, unit, scale];

test.each`
  input                 | type                 | value       | unit     | scale
  ${0}                  | ${UnitType.POWER}    | ${'0'}      | ${'W'}   | ${1}
  ${0.456}              | ${UnitType.POWER}    | ${'0.45'}   | ${'W'}   | ${1}
  ${-0.001}             | ${UnitType.POWER}    | ${'0'}      | ${'W'}   | ${1}
  ${999.9}              | ${UnitType.POWER}    | ${'999'}    | ${'W'}   | ${1}
  ${-999.9}             | ${UnitType.POWER}    | ${'-999'}   | ${'W'}   | ${1}
  ${1234.5}             | ${UnitType.POWER}    | ${'1.23'}   | ${'kW'}  | ${1000}
  ${-1234.5}            | ${UnitType.POWER}    | ${'-1.23'}  | ${'kW'}  | ${1000}
  ${999_999}            | ${UnitType.POWER}    | ${'999.99'} | ${'kW'}  | ${1000}
  ${1_000_000}          | ${UnitType.POWER}    | ${'1'}      | ${'MW'}  | ${1e6}
  ${5e15}               | ${UnitType.POWER}    | ${'5000'}   | ${'TW'}  | ${1e12}
  ${0}                  | ${UnitType.ENERGY}   | ${'0'}      | ${'Wh'}  | ${0.001}
  ${0.3}                | ${UnitType.ENERGY}   | ${'300'}    | ${'Wh'}  | ${0.001}
  ${0.0004}             | ${UnitType.ENERGY}   | ${'0'}      | ${'Wh'}  | ${0.001}
  ${1.005}              | ${UnitType.ENERGY}   | ${'1'}      | ${'kWh'} | ${1}
  ${2.999}              | ${UnitType.ENERGY}   | ${'2.99'}   | ${'kWh'} | ${1}
  ${4.35 * 100 - 433.9} | ${UnitType.ENERGY}   | ${'1.1'}    | ${'kWh'} | ${1}
  ${1500}               | ${UnitType.ENERGY}   | ${'1.5'}    | ${'MWh'} | ${1000}
  ${7.654321e6}         | ${UnitType.ENERGY}   | ${'7.65'}   | ${'GWh'} | ${1e6}
  ${5000}               | ${UnitType.CAPACITY} | ${'5'}      | ${'kWp'} | ${1000}
  ${12.345}             | ${UnitType.PERCENT}  | ${'12.34'}  | ${'%'}   | ${1}
  ${'1,5'}              | ${UnitType.VOLTAGE}  | ${'1'}      | ${'V'}   | ${1}
  ${null}               | ${UnitType.POWER}    | ${'--'}     | ${''}    | ${1}
`('$input as $type.key reads $value $unit', ({ input, type, value, unit, scale }) => {
  const bean = unitConvert({ value: input, type });
  expect(read(bean)).toEqual([value, unit, scale]);
  expect(bean.isValid).toBe(input !== null);
});

test('decimals, rounding and ladders of the caller', () => {
  const weight = { unitList: ['g', 'kg'], scale: 1000 };
  expect(read(unitConvert({ value: 512.3, type: weight, decimal: 0 }))).toEqual(['512.3', 'g', 1]);
  expect(read(unitConvert({ value: 500_000, type: weight, decimal: 0 }))).toEqual(['500', 'kg', 1000]);
  expect(read(unitConvert({ value: 12.7, defaultUnit: 'trees', decimal: 0 }))).toEqual(['12', 'trees', 1]);
  const halfUp = { type: UnitType.ENERGY, roundingMode: RoundingMode.HALF_UP };
  expect([1.005, -1.005].map((value) => unitConvert({ value, ...halfUp }).value)).toEqual(['1.01', '-1.01']);
});

test.each`
  input        | kind                 | config                  | value              | unit       | scale
  ${1500}      | ${'energy'}          | ${undefined}            | ${'1.5'}           | ${'MWh'}   | ${1000}
  ${'999.999'} | ${'energy'}          | ${undefined}            | ${'999.99'}        | ${'kWh'}   | ${1}
  ${-1e6}      | ${'energy'}          | ${undefined}            | ${'-1'}            | ${'GWh'}   | ${1e6}
  ${1234.5678} | ${'energy'}          | ${{ fixNumber: null }}  | ${'1.2345678'}     | ${'MWh'}   | ${1000}
  ${1235}      | ${'power'}           | ${{ fixNumber: 2 }}     | ${'1.24'}          | ${'kW'}    | ${1000}
  ${5e12}      | ${'power'}           | ${undefined}            | ${'5000'}          | ${'GW'}    | ${1e9}
  ${12_345}    | ${'currency_zh'}     | ${undefined}            | ${'1.23'}          | ${'万EUR'} | ${10_000}
  ${999}       | ${'currency_not_zh'} | ${undefined}            | ${'999'}           | ${'EUR'}   | ${1}
  ${1234.5}    | ${'hour'}            | ${undefined}            | ${'1,234.50'}      | ${'h'}     | ${1}
  ${-1234567}  | ${'default'}         | ${undefined}            | ${'-1,234,567.00'} | ${'EUR'}   | ${1}
  ${99.99}     | ${'percent'}         | ${undefined}            | ${'99'}            | ${'%'}     | ${1}
  ${99.95}     | ${'percent'}         | ${{ decimalPlaces: 1 }} | ${'99.9'}          | ${'%'}     | ${1}
  ${'--'}      | ${'energy'}          | ${undefined}            | ${null}            | ${'Wh'}    | ${null}
  ${undefined} | ${'irradiate'}       | ${undefined}            | ${null}            | ${'Wh/m²'} | ${null}
  ${'n/a'}     | ${'power'}           | ${undefined}            | ${null}            | ${'W'}     | ${null}
`('chart value $input of kind $kind reads $value $unit', ({ input, kind, config, value, unit, scale }) => {
  expect(read(convert(input, kind, 'EUR', config))).toEqual([value, unit, scale]);
});

test('the half-up form rounds percentages and leaves quotients alone', () => {
  expect(convert_halfup(99.5, 'percent').value).toBe('100');
  expect(convert_halfup(1234.5678, 'power').value).toBe('1.2345678');
});

test('temperatures follow the user', () => {
  expect(read(temperatureUnitConvert({ value: 21.456 }))).toEqual(['21.45', '℃', 1]);
  setGlobalTemperaturnUnit(TemperatureUnitType.F);
  expect(read(temperatureUnitConvert({ value: 21.456 }))).toEqual(['70.62', '℉', 1]);
  expect(read(temperatureUnitConvert({ value: 20, decimal: 0 }))).toEqual(['68', '℉', 1]);
  expect(temperatureUnitConvert({ value: null })).toMatchObject({ value: '--', unit: '℉', isValid: false });
  setGlobalTemperaturnUnit(TemperatureUnitType.C);
  expect([convert2F(-20.5), convert2F(21.456, 1), convert2F(-17.8)]).toEqual(['-4', '70.6', '0']);
});

test('money is counted in ten thousands in Chinese and in thousands elsewhere', async () => {
  const value = 7.6543219e4;
  expect(read(currencyUnitCovert({ value, currency: 'EUR' }))).toEqual(['76.54', 'KEUR', 1000]);
  expect(read(currencyUnitCovert({ value, currency: 'EUR', isConvert: false }))).toEqual([
    '76543.21',
    'EUR',
    1,
  ]);
  await changeLanguage('zh');
  expect(read(currencyUnitCovert({ value, currency: 'CNY' }))).toEqual(['7.65', '万元', 10_000]);
  expect(read(currencyUnitCovert({ value, currency: 'EUR' }))).toEqual(['76.54', 'KEUR', 1000]);
  await changeLanguage('en');
});

test('plain numbers and texts', () => {
  expect([format({ value: 1.5 }), format({ value: '-0.001' }), format({ value: '' })]).toEqual([
    '1.50',
    '0.00',
    AppConfig.NO_DATA_SHOW,
  ]);
  expect([floatFix(-1.239), floatFix(1.235, 2, true), floatFix('1.239'), floatFix(1.5e-7, 7)]).toEqual([
    -1.23,
    1.24,
    '1.239',
    1e-7,
  ]);
  expect([new ValueBean('1.23', 'kW').toString(), new ValueBean(null, 'W', false).toString()]).toEqual([
    '1.23kW',
    null,
  ]);
  setGlobalDecimalPointType(DecimalPointType.COMMA);
  expect(showDecimalPoint('1.23')).toBe('1,23');
  setGlobalDecimalPointType(DecimalPointType.PERIOD);
});
