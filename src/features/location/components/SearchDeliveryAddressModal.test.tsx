import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { simulateServer } from '@/api/server.fixture';
import { systemAlert } from '@/platform/systemAlert';
import { selectUserLatLong } from '@/store/slices/locationState';
import { store } from '@/store/store';
import { OverlayHost } from '@/ui/layout/OverlayHost';
import { SearchDeliveryAddressModal } from './SearchDeliveryAddressModal';

const Screen = () => {
  const [isVisible, setIsVisible] = useState(true);
  return (
    <>
      <button onClick={() => setIsVisible(true)}>Search</button>
      <SearchDeliveryAddressModal isVisible={isVisible} onClose={() => setIsVisible(false)} />
    </>
  );
};

const wait = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const field = () => screen.getByRole('textbox') as HTMLInputElement;
const type = (value: string) => fireEvent.change(field(), { target: { value } });
const back = async () => {
  fireEvent.click(screen.getByRole('button', { name: 'Back' }));
  await wait(1000);
};

const start = () => {
  jest.useFakeTimers();
  const requests = simulateServer({ '': 'held' });
  render(
    <Provider store={store}>
      <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
        <OverlayHost>
          <Screen />
        </OverlayHost>
      </SafeAreaInsetsContext>
    </Provider>,
  );
  return requests;
};

const mill = { place_id: 'mill', description: 'OLD mill, Surat', structured_formatting: { main_text: 'OLD mill' } };
const findMill = async (requests: ReturnType<typeof start>) => {
  type('mill');
  await wait(2500);
  await act(() => requests.answerNext({ address: { predictions: [mill] } }));
  fireEvent.click(screen.getByRole('button', { name: /OLD Mill/ }));
  return requests.next();
};
const placeOfMill = { address: { geometry: { lat: 21.2, lng: 72.8 } } };

test('the search starts only when the guest stops typing', async () => {
  const requests = start();
  type('MG');
  await wait(2000);
  type('');
  await wait(5000);
  expect(await requests.waiting()).toBe(0);

  type('MG');
  await wait(2000);
  type(' MG  Road ');
  await wait(5000);
  expect((await requests.next()).params).toEqual({ keyword: 'mg  road' });
  expect(await requests.waiting()).toBe(0);
});

test('choosing a place closes the search', async () => {
  const lookup = await findMill(start());
  expect(lookup.params).toEqual({ place_id: 'mill' });
  await act(() => lookup.answer(placeOfMill));
  await wait(1000);
  expect(screen.queryByRole('textbox')).toBeNull();
  expect(selectUserLatLong(store.getState())).toEqual({ latitude: 21.2, longitude: 72.8 });
  expect(store.getState().locationState).toMatchObject({ region: 'OLD mill', currentLocation: 'OLD mill, Surat' });
});

test('a place that loads after the search was closed does not become the location', async () => {
  const before = selectUserLatLong(store.getState());
  const lookup = await findMill(start());
  await back();
  await act(() => lookup.answer({ address: { geometry: { lat: 1, lng: 1 } } }));
  expect(selectUserLatLong(store.getState())).toEqual(before);
});

test('the search field stays locked after too many searches, even if the search is reopened', async () => {
  const showAlert = jest.spyOn(systemAlert, 'show').mockImplementation();
  const requests = start();
  type('mill');
  await wait(2500);
  await act(() => requests.answerNext(429));
  expect(showAlert).toHaveBeenCalledTimes(1);
  await back();
  fireEvent.click(screen.getByRole('button', { name: 'Search' }));
  await wait(1000);
  expect(field().readOnly).toBe(true);
});
