import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { loadMoreIcons } from '@/ui/icons/icons';
import { FrameHost } from '@/ui/overlays/FrameHost';
import { type CdPlanConfirmModalHandle, CdPlanConfirmModalView } from './CdPlanConfirmModalView';
import { showHours } from './CdPlanItemView';

beforeAll(loadMoreIcons);

test.each([
  ['12:00', '12:00', '0 hour'],
  ['01:00', '02:30', '1.5 hours'],
  ['22:00', '24:00', '2 hours'],
])('from %s to %s a battery works %s', (startTime, endTime, text) => {
  expect(showHours([{ startTime, endTime }])).toBe(text);
});

describe('the plan of a day', () => {
  const onCofirmPress = jest.fn();
  const onCancelPress = jest.fn();
  const open = (labels: { cofirm?: string; cancel?: string }, flag?: boolean) => {
    const modal = createRef<CdPlanConfirmModalHandle>();
    jest.clearAllMocks();
    jest.useFakeTimers();
    render(
      <>
        <CdPlanConfirmModalView
          ref={modal}
          {...labels}
          onCofirmPress={onCofirmPress}
          onCancelPress={onCancelPress}
        />
        <FrameHost />
      </>,
    );
    act(() => modal.current?.show({}, null, flag));
    act(() => jest.runAllTimers());
  };

  test.each([
    ['home', { cofirm: 'Edit', cancel: 'Confirm' }, undefined],
    ['energy mode', { cofirm: 'Edit', cancel: 'Confirm' }, true],
    ['week plan', { cofirm: 'Confirm', cancel: 'Cancel' }, undefined],
  ])('%s gets its flag back from the button that was tapped', (_, labels, flag) => {
    open(labels, flag);
    fireEvent.press(screen.getByText(labels.cofirm));
    expect(onCofirmPress.mock.calls).toEqual([[flag]]);
    open(labels, flag);
    fireEvent.press(screen.getByText(labels.cancel));
    expect(onCancelPress.mock.calls).toEqual([[flag]]);
  });

  test('a tap outside confirms nothing', () => {
    open({ cofirm: 'Edit', cancel: 'Confirm' }, true);
    fireEvent.press(screen.getAllByTestId('beside', { includeHiddenElements: true })[0]!);
    act(() => jest.runAllTimers());
    expect(screen.queryByText('Charge Schedule')).toBeNull();
    expect(onCofirmPress).not.toHaveBeenCalled();
    expect(onCancelPress).not.toHaveBeenCalled();
  });
});
