import { readMapMessage } from './mapPage';

const message = (fields: object) =>
  JSON.stringify({ type: 'locationChanged', longtitude: 151.2, latitude: -33.8, address: 'Here', ...fields });

test('accepts only points that exist on earth', () => {
  expect(readMapMessage(message({ latitude: '-33.8' }))).toEqual({
    longitude: 151.2,
    latitude: -33.8,
    address: 'Here',
  });
  const wrong = [
    message({ type: 'loaded' }),
    message({ latitude: 91 }),
    message({ longtitude: '1); steal(' }),
    message({ longtitude: null }),
    'locationChanged',
  ];
  expect(wrong.map(readMapMessage)).toEqual(wrong.map(() => null));
});
