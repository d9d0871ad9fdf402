import type { DeliveryAddress } from '@/store/slices/locationState';
import { appRestart } from '@/platform/appRestart';
import { setDeliveryAddress } from '@/store/setters/location';
import { store } from '@/store/store';
import { recallTapped, startAnewWith } from './startAnew';

test.each([
  ['a link to a table', 'dine://tableIdT2', undefined],
  ['a link to the cart', 'dine://cart-detail?', 7],
])('whom %s brings back finds the address that the cart needs for it', async (_, url, known) => {
  jest.spyOn(appRestart, 'restart').mockImplementation();
  store.dispatch(setDeliveryAddress({ customer_address_id: 7 } as DeliveryAddress));
  await startAnewWith({ url });

  store.dispatch(setDeliveryAddress(null));
  await recallTapped();
  expect(store.getState().locationState.deliveryAddress?.customer_address_id).toBe(known);
});
