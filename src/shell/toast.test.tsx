import { act, render, screen } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { store } from '@/store/store';
import { showToast } from './toast';
import { ToastHost } from './ToastHost';

const wait = (time: number) => act(async () => void jest.advanceTimersByTime(time));
const shown = () => screen.queryByRole('alert')?.textContent ?? null;

const renderToastHost = () =>
  render(
    <Provider store={store}>
      <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
        <ToastHost />
      </SafeAreaInsetsContext>
    </Provider>,
  );

beforeEach(() => jest.useFakeTimers());

test('a toast that is due before the app is drawn appears then', async () => {
  showToast({ title: 'Early' });
  await act(async () => renderToastHost());
  expect(shown()).toBe('Early');
});

test('a toast that is due while the guest is in another app appears when they return', async () => {
  renderToastHost();
  act(() => window.phone.set({ appState: 'background' }));
  await act(async () => showToast({ title: 'Missed' }));
  await wait(60_000);
  await act(async () => window.phone.set({ appState: 'active' }));
  expect(shown()).toBe('Missed');
});

test('a new toast appears once the current one has slid out', async () => {
  renderToastHost();
  expect(shown()).toBeNull();

  await act(async () => showToast({ title: 'First', description: 'of three' }));
  expect(shown()).toBe('Firstof three');
  await wait(900);
  await act(async () => {
    showToast({ title: 'Second' });
    showToast({ title: 'Third' });
  });
  expect(shown()).toBeNull();
  await wait(300);
  expect(shown()).toBe('Third');
  await wait(6900);
  expect(shown()).toBe('Third');
  await wait(200);
  expect(shown()).toBeNull();

  await wait(300);
  let removeToast = () => {};
  await act(async () => void (removeToast = showToast({ title: 'Fourth' })));
  expect(shown()).toBe('Fourth');
  await wait(600);
  await act(async () => removeToast());
  expect(shown()).toBeNull();
});
