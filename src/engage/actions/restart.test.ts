import { appRestart } from '@/platform/appRestart';
import { setDeliveryAddress } from '@/store/setters/location';
import type { DeliveryAddress } from '@/store/slices/locationState';
import { store } from '@/store/store';
import { restartAndOpen, restoreTapBeforeRestart } from './restart';

test.each([
  ['is not restored after a restart that opens a link to a table', 'dine://tableIdT2', undefined],
  ['is restored after a restart that opens a link to the cart', 'dine://cart-detail?', 7],
])('the delivery address %s', async (_, url, known) => {
  jest.spyOn(appRestart, 'restart').mockImplementation();
  store.dispatch(setDeliveryAddress({ customer_address_id: 7 } as DeliveryAddress));
  await restartAndOpen({ url });

  store.dispatch(setDeliveryAddress(null));
  await restoreTapBeforeRestart();
  expect(store.getState().locationState.deliveryAddress?.customer_address_id).toBe(known);
});
