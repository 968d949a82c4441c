import { toPlantBody } from './bodies.unused';
import { PLANT_FORM_FIELD_RESULT_CODE, validatePlantForm } from './checks';
import { getGroupFields } from './groups';
import { changePlantForm, startNewPlant } from './values';
import { readPlantForm } from './values.unused';

const nation = (id: number, defaultCurrency: string, timezone: string) => ({
  id,
  name: String(id),
  totalLevel: 1,
  defaultCurrency,
  timezone,
});
const australia = nation(15, 'AUD', 'Australia/Sydney');
const place = { latitude: -33.9, longitude: 151.2 };

test('another country sets currency and time zone, a new position only a missing address', () => {
  const start = changePlantForm(startNewPlant(), { region: [australia], nmi: 'qaaavzzzzz3' });
  expect(start).toMatchObject({ currency: 'AUD', timezone: 'Australia/Sydney', nmi: 'QAAAVZZZZZ3' });
  const own = changePlantForm(start, { timezone: 'Australia/Perth' });
  expect(changePlantForm(own, { region: [australia] }).timezone).toBe('Australia/Perth');
  const placed = changePlantForm(own, { location: { ...place, address: 'Here 1' } });
  expect(changePlantForm(placed, { location: { ...place, address: 'There 2' } }).address).toBe('Here 1');
});

test('shows faults first, then each suggestion until it is accepted', () => {
  const { error, passed, suggestKwp, suggestKwpLarge } = PLANT_FORM_FIELD_RESULT_CODE;
  const whole = changePlantForm(startNewPlant(), {
    name: 'Home',
    location: { ...place, address: 'Here 1' },
    region: [australia],
    installedCapacity: '1234567',
  });
  expect(validatePlantForm({ ...whole, name: '   ' })).toEqual({ code: error, field: 'name' });
  expect(validatePlantForm({ ...whole, installedCapacity: '.' })).toMatchObject({ code: error });
  expect(validatePlantForm(whole).code).toBe(suggestKwpLarge);
  expect(validatePlantForm(whole, [suggestKwpLarge]).code).toBe(suggestKwp);
  expect(validatePlantForm(whole, [suggestKwpLarge, suggestKwp])).toEqual({ code: passed });
});

test('the rows of a group depend on the country and the grid', () => {
  expect(getGroupFields('basic', { nationId: '15' }).slice(-3)).toEqual([
    'nmi',
    'gridInterconnectionType',
    'type',
  ]);
  expect(getGroupFields('system', { gridType: 'EXCESS' }).at(-1)).toBe('theoryConsumeProportion');
  expect(getGroupFields('system', { isFolded: true })).toEqual(['azimuthAngle', 'tiltAngle']);
});

test('an edit keeps fields that the form does not have', () => {
  const house = {
    station: { name: 'Old', installedCapacity: 5, valid: true, region: { nationId: 15 }, createdDate: 1 },
    finance: { tariffUrl: 'here' },
  };
  const values = changePlantForm(readPlantForm(house, [australia]), { name: 'New', installedCapacity: '5,' });
  expect(toPlantBody(values, house)).toMatchObject({
    station: { name: 'New', installedCapacity: '5.0', valid: true, createdDate: 1 },
    finance: { tariffUrl: 'here' },
  });
});
