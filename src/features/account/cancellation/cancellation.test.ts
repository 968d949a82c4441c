import { formatIllegalCondition } from './cancellation';

const titlesOf = (result?: object) =>
  formatIllegalCondition(result && { pass: false, ...result }).map(({ title }) => title);

test('only real obstacles prevent the cancellation of an account', () => {
  expect(titlesOf()).toEqual([]);
  expect(titlesOf({ exisitStationOrgList: [], exisitUserStationRel: true })).toEqual([
    'There is no home under the account',
  ]);
  expect(
    titlesOf({
      exisitUserStationRel: true,
      exisitGroupAndUserOrgList: [1],
      exisitDeviceOrgList: [1],
      exisitStationOrgList: [1],
    }),
  ).toEqual([
    'There is no plant under the business',
    'There is no device under the business',
    'There is no department and member under the business',
    'There is no home under the account',
  ]);
});
