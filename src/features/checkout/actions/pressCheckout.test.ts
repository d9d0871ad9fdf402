import { act, renderHook } from '@testing-library/react';
import { logPaymentInitiatedEvent } from '@/engage/actions/analyticsEvents';
import { addToCart } from '@/features/cart/actions/addToCart';
import { incrementCartItem } from '@/features/cart/actions/incrementCartItem';
import { removeFromCart } from '@/features/cart/actions/removeFromCart';
import { openRestaurant } from '@/features/cart/actions/restaurant.fixture';
import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { validateAddress } from '@/features/location/actions/validateAddress';
import { cartItemOf, pricedItem } from '@/features/menu/rules/pricedItem';
import { currentMenuView } from '@/features/menu/selectors/currentMenuView';
import { navigationRef } from '@/shell/navigationRef';
import { openNavigator } from '@/shell/navigator.fixture';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setSelectedDeliveryOption } from '@/store/setters/application';
import { setSpecialInstruction } from '@/store/setters/cart';
import { setDeliveryAddress } from '@/store/setters/location';
import { setIsDineInTablePayment } from '@/store/setters/payments';
import { storedKeys } from '@/store/slices/cartState';
import type { DeliveryAddress } from '@/store/slices/locationState';
import { store } from '@/store/store';
import { useDebouncedSteps } from '@/ui/items/useDebouncedSteps';
import { ensureInstructionsSent } from './instructions';
import { processPlaceOrder } from './pressCheckout';

jest.mock('@/engage/actions/analyticsEvents', () => ({
  ...jest.requireActual<object>('@/engage/actions/analyticsEvents'),
  logPaymentInitiatedEvent: jest.fn(),
}));

// The server creates an order from its own copy of the cart. That copy has to match what the guest saw when they
// pressed the button.

const { dispatch, getState } = store;
const cart = () => getState().cartState;
const item = (id: number) => cartItemOf(pricedItem(currentMenuView(getState())!.findDish(id)!, false), 1);
const add = (id: number) => dispatch(addToCart(item(id)));
const send = () => dispatch(sendLocalCartToServer());
const pause = (time = 200) => new Promise((resolve) => setTimeout(resolve, time));
/** Delays timers and animation frames, like a slow phone that is rendering. */
const keepPhoneBusy = (time = 200) => {
  const end = performance.now() + time;
  while (performance.now() < end);
};

let restaurant: Awaited<ReturnType<typeof openRestaurant>>;
const copy = () => restaurant.world.state.carts.at(-1)!;
const addresses = () => restaurant.world.state.guest.addresses as DeliveryAddress[];

/** Delays the next matching request until the returned function is called. */
const holdUp = (request: RegExp) => {
  const { promise, resolve } = Promise.withResolvers<void>();
  let isNext = true;
  const earlierDelay = restaurant.delayRequest;
  restaurant.delayRequest = (sent) => {
    if (!isNext || !request.test(sent)) return earlierDelay(sent);
    isNext = false;
    return promise;
  };
  return resolve;
};

beforeEach(async () => {
  restaurant = await openRestaurant();
  // Below this amount, guests place the order without paying online.
  restaurant.world.state.charges.minimumToPayOnline = 100_000;
  dispatch(setSelectedDeliveryOption('delivery'));
  dispatch(setDeliveryAddress(null));
  await add(1107);
});

test('a note to the kitchen is still there after a restart', async () => {
  dispatch(setSpecialInstruction('No peanuts: allergy'));
  await send();
  const kept = structuredClone(Object.fromEntries(storedKeys.map((key) => [key, cart()[key]])));
  dispatch(actionDispatcher('CLEAR_CART_STATE'));
  dispatch({ type: 'persist/REHYDRATE', key: 'cartState', payload: kept } as never);
  await send();
  expect(copy().special_instructions).toBe('No peanuts: allergy');
});

test('the server has the latest cart even if an earlier request was delayed', async () => {
  await send();
  const letGo = holdUp(/PUT .*carts/);
  const first = send();
  await pause(20);
  await add(1902);
  const second = send();
  await pause();
  letGo();
  await Promise.all([first, second]);
  await dispatch(ensureInstructionsSent());
  expect(copy().cart_items).toHaveLength(2);
});

test('the server has both changes if two lines were changed almost simultaneously', async () => {
  await add(1902);
  await send();
  const letGo = holdUp(/PUT .*carts/);
  const first = dispatch(incrementCartItem({ itemId: 1107 }));
  await pause(20);
  const second = dispatch(incrementCartItem({ itemId: 1902 }));
  letGo();
  await Promise.all([first, second]);
  await dispatch(ensureInstructionsSent());
  const ordered = copy().cart_items.map(({ item_id, quantity }) => [` ${item_id}`, quantity]);
  expect(ordered).toEqual(Object.entries(cart().cartItems).map(([key, { quantity }]) => [key, quantity]));
});

test('an order uses an address that was accepted after the cart had been sent', async () => {
  const [home] = addresses();
  const letGo = holdUp(/validate/);
  dispatch(setDeliveryAddress(home!));
  const checked = dispatch(validateAddress({ deliveryAddress: home }));
  await send();
  letGo();
  await checked;
  await dispatch(processPlaceOrder());
  expect(copy()).toMatchObject({ order_id: expect.any(Number), customer_address_id: home!.customer_address_id });
});

test('an order uses the address that was chosen right before the button was pressed', async () => {
  const [home, work] = addresses();
  const choose = async (address: DeliveryAddress) => {
    dispatch(setDeliveryAddress(address));
    await dispatch(validateAddress({ deliveryAddress: address }));
    return send();
  };
  await choose(home!);
  const letCheck = holdUp(/validate/);
  const letSend = holdUp(/PUT .*carts/);
  const chosen = choose(work!);
  await pause(20);
  const pressed = dispatch(processPlaceOrder());
  letCheck();
  await pause();
  letSend();
  await Promise.all([chosen, pressed]);
  expect(copy()).toMatchObject({ order_id: expect.any(Number), customer_address_id: work!.customer_address_id });
});

test.each([
  ['checked their address', /validate/],
  ['received their note', /PUT .*carts/],
])('nothing is ordered if the guest leaves before the server has %s', async (_, request) => {
  openNavigator(['cart-detail', 'home']);
  const [home] = addresses();
  dispatch(setDeliveryAddress(home!));
  await dispatch(validateAddress({ deliveryAddress: home }));
  await send();
  dispatch(setSpecialInstruction('No peanuts: allergy'));
  const letGo = holdUp(request);
  const pressed = dispatch(processPlaceOrder());
  await pause();
  act(() => navigationRef.navigate('home'));
  dispatch(setIsDineInTablePayment(true));
  letGo();
  await pressed;
  expect([copy().order_id, getState().paymentState.isDineInTablePayment]).toEqual([undefined, true]);
});

test('an accepted address stays valid if the only dish in the cart is replaced', async () => {
  const [home] = addresses();
  dispatch(setDeliveryAddress(home!));
  await dispatch(validateAddress({ deliveryAddress: home }));
  await dispatch(removeFromCart({ itemToRemove: item(1107) }));
  await add(1902);
  await send();
  expect(cart().isInvalidDeliveryAddress).toBe(false);
  expect(copy()).toMatchObject({ customer_address_id: home!.customer_address_id });
});

test('a takeaway order can be placed even if the guest’s table has been settled', async () => {
  dispatch(setSelectedDeliveryOption('takeaway'));
  const { RIVER1 } = restaurant.world.state.tables;
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', { ...RIVER1!, current_session: { id: 7 } }));
  dispatch(actionDispatcher('UPDATE_CURRENT_USERS_DINE_ORDERS', { 7: {} }));
  await send();
  await dispatch(processPlaceOrder());
  expect(copy().order_id).toBeDefined();
});

test('nothing is ordered if the guest has just changed a quantity and the phone is still busy', async () => {
  dispatch(setSelectedDeliveryOption('takeaway'));
  await send();
  const { result } = renderHook(() => useDebouncedSteps(() => void dispatch(incrementCartItem({ itemId: 1107 }))));
  result.current('increment');
  keepPhoneBusy();
  await dispatch(processPlaceOrder());
  expect(copy().order_id).toBeUndefined();
  expect(copy().cart_items).toMatchObject([{ quantity: 2 }]);
});

test('nothing is ordered if the guest changes a quantity while the app checks their table', async () => {
  dispatch(setSelectedDeliveryOption('dine_in'));
  const { RIVER1 } = restaurant.world.state.tables;
  RIVER1!.current_session = { id: 7 };
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', structuredClone(RIVER1!)));
  await send();
  const letGo = holdUp(/outlet-tables/);
  const pressed = dispatch(processPlaceOrder());
  await pause();
  const { result } = renderHook(() => useDebouncedSteps(() => void dispatch(incrementCartItem({ itemId: 1107 }))));
  result.current('increment');
  letGo();
  await pressed;
  expect(copy().order_id).toBeUndefined();
  await pause();
  expect(copy().cart_items).toMatchObject([{ quantity: 2 }]);
});

test('a checkout is logged even if the outlet no longer delivers to the address', async () => {
  const [home] = addresses();
  dispatch(setDeliveryAddress(home!));
  await dispatch(validateAddress({ deliveryAddress: home }));
  await send();
  restaurant.world.state.reach = {};
  jest.mocked(logPaymentInitiatedEvent).mockClear();
  await dispatch(processPlaceOrder());
  expect(logPaymentInitiatedEvent).toHaveBeenCalledTimes(1);
  expect(copy().order_id).toBeUndefined();
});
