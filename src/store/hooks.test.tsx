import { configureStore } from '@reduxjs/toolkit';
import { act, render, renderHook } from '@testing-library/react-native';
import { type ReactNode, useEffect } from 'react';
import { Provider } from 'react-redux';
import { EffectActions } from '@/config/EffectActions';
import { effects, latest, type Result, success, watch, watchLazily } from './effects';
import { type Asker, useAsk } from './hooks';

const { REQUEST_HOUSE_LIST, REQUEST_WEATHER } = EffectActions;
const store = configureStore({
  reducer: (state = 0) => state,
  middleware: (getDefault) => getDefault({ serializableCheck: false }).concat(effects),
});
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;

const openPage = () =>
  renderHook(({ houseId }: { houseId: number }) => useAsk(houseId), {
    initialProps: { houseId: 1 },
    wrapper,
  });
const ask = (asker: Asker, type: string = REQUEST_HOUSE_LIST) =>
  asker(type as never, {} as never) as Promise<Result<string> | null>;

let finish: () => void;
beforeEach(() => {
  const answer = new Promise<Result<string>>((done) => {
    finish = () => done(success('houses'));
  });
  watch({ [REQUEST_HOUSE_LIST]: latest(() => answer) } as never);
});

type Page = ReturnType<typeof openPage>;
test.each<[string, (page: Page) => void, Result<string> | null]>([
  ['the page waits for it', () => {}, success('houses')],
  ['the page is drawn again', (page) => page.rerender({ houseId: 1 }), success('houses')],
  ['the page shows another house', (page) => page.rerender({ houseId: 2 }), null],
  ['the page has gone', (page) => page.unmount(), null],
  ['the page asks anew', (page) => void ask(page.result.current), null],
  ['another page asks the same', () => store.dispatch({ type: REQUEST_HOUSE_LIST }), success('houses')],
])('a question ends when %s', async (_name, meanwhile, result) => {
  const page = openPage();
  const answer = ask(page.result.current);
  meanwhile(page);
  finish();
  expect(await answer).toEqual(result);
});

test('a request fails if its worker cannot be loaded, or does not exist', async () => {
  const load = jest.fn().mockRejectedValueOnce(new Error('no network')).mockResolvedValue(undefined);
  watchLazily(load);
  const { result } = openPage();
  expect(await ask(result.current, REQUEST_WEATHER)).toMatchObject({ isSuccess: false });
  expect(await ask(result.current, REQUEST_WEATHER)).toMatchObject({ isSuccess: false });
  expect(load).toHaveBeenCalledTimes(2);
});

const answers: (Result<string> | null)[] = [];
function View({ asker, houseId }: { asker: Asker; houseId: number }) {
  useEffect(() => {
    if (houseId) void ask(asker).then((answer) => answers.push(answer));
  }, [asker, houseId]);
  return null;
}
const PageWithView = ({ houseId }: { houseId: number }) => <View asker={useAsk(houseId)} houseId={houseId} />;

test('a view inside the page can ask at its first render, even about the next house', async () => {
  const page = render(<PageWithView houseId={1} />, { wrapper });
  page.rerender(<PageWithView houseId={2} />);
  await act(async () => finish());
  expect(answers).toEqual([null, success('houses')]);
});
