import { getDisplayDateFormatter, setGlobalDateDisplayType, setGlobalDateFormatType } from './settings';

test('date patterns follow the order and the separator, and ignore unknown values', () => {
  setGlobalDateDisplayType('2');
  setGlobalDateFormatType('ddMMyyyy');
  setGlobalDateDisplayType(3);
  expect(getDisplayDateFormatter()).toMatchObject({
    DATE: 'DD.MM.YYYY',
    YEAR_MONTH: 'MM.YYYY',
    MM_DD_HH_mm: 'DD.MM HH:mm',
  });
});
