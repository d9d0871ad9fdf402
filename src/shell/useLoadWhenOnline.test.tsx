import { act, renderHook } from '@testing-library/react';
import { Provider } from 'react-redux';
import { crashes } from '@/platform/crashes';
import { setAppInternetStatus, setTryAgainFlag } from '@/store/setters/application';
import { store } from '@/store/store';
import { useLoadWhenOnline } from './useLoadWhenOnline';

const connect = (isConnected: boolean) => act(async () => void store.dispatch(setAppInternetStatus(isConnected)));
const tryAgain = () => act(async () => void store.dispatch(setTryAgainFlag(true)));
const isTryAgain = () => store.getState().applicationState.isTryAgainCall;

/** Opens a screen. `loads` returns how many times it has loaded since the previous call. */
const openScreen = async (load: jest.Mock) => {
  const screen = await act(async () =>
    renderHook(({ language }) => useLoadWhenOnline(load, language), {
      initialProps: { language: 'en' },
      wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
    }),
  );
  const loads = () => {
    const count = load.mock.calls.length;
    load.mockClear();
    return count;
  };
  return { ...screen, loads };
};

test('a screen loads once for each reconnect, retry and change of language', async () => {
  await connect(false);
  const load = jest.fn(async () => {});
  const { loads, rerender, unmount } = await openScreen(load);
  expect(loads()).toBe(0);

  await tryAgain();
  expect(load).toHaveBeenLastCalledWith(true);
  expect([loads(), isTryAgain()]).toEqual([1, false]);

  await connect(true);
  expect(load).toHaveBeenLastCalledWith(false);
  expect(loads()).toBe(1);

  await tryAgain();
  expect([loads(), isTryAgain()]).toEqual([1, false]);

  await act(async () => rerender({ language: 'gu' }));
  expect(loads()).toBe(1);
  unmount();
});

test('a failed reload is repeated when the phone reconnects', async () => {
  const capture = jest.spyOn(crashes, 'capture').mockImplementation();
  await connect(false);
  const load = jest.fn().mockRejectedValueOnce(new Error('down')).mockResolvedValue(undefined);
  const { loads } = await openScreen(load);

  await tryAgain();
  expect([loads(), isTryAgain(), capture.mock.calls.length]).toEqual([1, true, 1]);
  await connect(true);
  expect([loads(), isTryAgain()]).toEqual([1, false]);
});
