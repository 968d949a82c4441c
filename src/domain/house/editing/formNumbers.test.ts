import {
  normalizeAzimuthAngle,
  normalizeCapacity,
  normalizeMergeElectricPrice,
  normalizeTheoryConsumeProportion,
  normalizeTiltAngle,
} from './formNumbers';

test.each<[string, (text: string) => string, Record<string, string>]>([
  [
    'capacity',
    normalizeCapacity,
    {
      '05': '5',
      '0,5': '0,5',
      '-5.5': '5.5',
      '.5': '0.5',
      ',': '0,',
      '-.5': '0.5',
      '12 kW': '12',
      '1,5.3': '1,53',
      '5..5': '5.5',
      '1.2.3.4': '1.23',
      '1234567890.5': '123456789.5',
      '1,23456': '1,23',
      '5.': '5.',
    },
  ],
  ['price', normalizeMergeElectricPrice, { '0.3141592': '0.314159', '.08': '0.08', '1,2,3,4': '1,234' }],
  ['tilt', normalizeTiltAngle, { '91': '90', '90,': '90,', '89,99': '89,99', '123': '12' }],
  ['azimuth', normalizeAzimuthAngle, { '361': '360', '3600': '360', '359.99': '359.99' }],
  ['share', normalizeTheoryConsumeProportion, { '100.5': '100', '99,5': '99,5' }],
])('%s', (_name, normalize, cases) => {
  expect(Object.fromEntries(Object.keys(cases).map((typed) => [typed, normalize(typed)]))).toEqual(cases);
});
