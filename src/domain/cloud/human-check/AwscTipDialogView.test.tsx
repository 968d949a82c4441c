import { act, render, screen } from '@testing-library/react-native';
import { awscComponentRef } from '@/core/dialogs';
import { FrameHost } from '@/ui/overlays/FrameHost';
import { GlobalDialog } from '@/ui/overlays/GlobalDialog';
import type { WebFrameProps } from '@/ui/web/WebFrame';
import { AwscTipDialogView } from './AwscTipDialogView';

jest.useFakeTimers();

const drawings: WebFrameProps[] = [];
jest.mock('@/ui/web/WebFrame', () => ({
  WebFrame: (props: WebFrameProps) => {
    drawings.push(props);
    return null;
  },
}));

const PASS = {
  status: true,
  awscToken: 't',
  awscSessionId: 's',
  awscSign: 'g',
  awscScene: 'sc',
  awscAppKey: 'k',
};
const onSuccess = jest.fn();
const onError = jest.fn();
const page = (
  <>
    <FrameHost />
    <GlobalDialog handle={awscComponentRef} View={AwscTipDialogView} />
  </>
);

test('people can fail and try again without a new page', () => {
  render(page);
  const scene = '</script><script>alert(1)</script>';
  act(() => awscComponentRef.current?.show({ appKey: 'k', scene, onSuccess, onError }));
  const post = (message: unknown) => act(() => drawings.at(-1)?.onMessage?.(JSON.stringify(message)));

  for (const noise of [null, 'undefined', 5, { other: 'message' }]) post(noise);
  post({ ...PASS, failCode: 4 });
  screen.rerender(page);
  post({ status: false, errorCode: 1 });
  expect(onError.mock.calls).toEqual([
    [undefined, 4],
    [1, undefined],
  ]);
  expect(onSuccess).not.toHaveBeenCalled();

  post(PASS);
  post(PASS);
  expect(onSuccess.mock.calls).toEqual([[PASS]]);

  const sources = new Set(drawings.map(({ source }) => JSON.stringify(source)));
  expect(sources.size).toBe(1);
  expect([...sources][0]).not.toContain('<script>alert');
});
