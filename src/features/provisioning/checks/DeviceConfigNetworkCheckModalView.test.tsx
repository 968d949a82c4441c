import { act, render } from '@testing-library/react-native';
import { FrameHost } from '@/ui/overlays/FrameHost';
import { DeviceConfigNetworkCheckModalView } from './DeviceConfigNetworkCheckModalView';

jest.useFakeTimers();
jest.mock('@/domain/cloud/reachability', () => ({ testOutsideHostIsOk: async () => true }));
let mockIsShown = true;
jest.mock('@/ui/leaving/useIsScreenShown', () => ({ useIsScreenShown: () => mockIsShown }));

test('goes on only while people look at its page', async () => {
  const onPass = jest.fn();
  const draw = () => (
    <>
      <FrameHost />
      <DeviceConfigNetworkCheckModalView visible onCancel={() => {}} onPass={onPass} />
    </>
  );
  const page = render(draw());
  const look = async (isShown: boolean) => {
    mockIsShown = isShown;
    page.rerender(draw());
    await act(() => jest.advanceTimersByTimeAsync(5000));
  };
  await look(false);
  expect(onPass).not.toHaveBeenCalled();
  await look(true);
  expect(onPass).toHaveBeenCalledTimes(1);
});
