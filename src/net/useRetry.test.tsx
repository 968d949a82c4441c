import { act, renderHook } from '@testing-library/react-native';
import { useState } from 'react';
import { noteNetwork } from './reachability';
import { useRetry } from './useRetry';

jest.mock('@react-navigation/native', () => ({
  useFocusEffect: (run: () => void) => jest.requireActual('react').useEffect(run, [run]),
}));

/** A page whose load sends two requests side by side. */
function openPage(name: string, isBroken: (address: string) => boolean) {
  let loads = 0;
  renderHook(() => {
    const [failure, setFailure] = useState<number | null>(0);
    useRetry(failure, () => {
      loads += 1;
      const addresses = [`${name}/small`, `${name}/large`];
      for (const address of addresses) noteNetwork(!isBroken(address), address);
      setFailure(addresses.some(isBroken) ? loads : null);
    });
  });
  return {
    countLoads() {
      const count = loads;
      loads = 0;
      return count;
    },
  };
}
const wait = (seconds: number) => {
  for (let i = 0; i < seconds; i += 1) act(() => jest.advanceTimersByTime(1000));
};

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
});

test('one broken address among working ones is asked ever more seldom, and wakes no other page', () => {
  const pages = ['devices', 'alarms'].map((name) => openPage(name, (address) => address.endsWith('large')));
  wait(30);
  for (const page of pages) expect([2, 3, 4]).toContain(page.countLoads());
  wait(600);
  for (const page of pages) expect(page.countLoads()).toBeLessThan(30);
});

test('a restored network wakes each failed load once', () => {
  let isLost = true;
  const pages = ['devices', 'alarms'].map((name) =>
    openPage(name, (address) => isLost || address === 'alarms/large'),
  );
  wait(300);
  for (const page of pages) page.countLoads();
  isLost = false;
  // The network also puts a fast clock right.
  jest.setSystemTime(Date.now() - 86_400_000);
  // Any address that had failed.
  noteNetwork(false, 'live');
  noteNetwork(true, 'live');
  wait(7);
  expect(pages.map((page) => page.countLoads())).toEqual([1, 1]);
  noteNetwork(true, 'live');
  wait(10);
  expect(pages.map((page) => page.countLoads())).toEqual([0, 0]);
});
