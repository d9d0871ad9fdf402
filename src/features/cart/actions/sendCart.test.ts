import { DELIVERY_MODE, DINE_IN_MODE } from '@/constants/appConstants';
import type { ServerCart, ServerCartItem } from '@/constants/records/cart';
import type { Outlet } from '@/constants/records/outlet';
import { addCustomisedItem } from '@/features/customisation/actions/addCustomisedItem';
import { chooseVariant, type Customisation, startCustomisation } from '@/features/customisation/rules/customisation';
import { customisedItem } from '@/features/customisation/rules/customisedItem';
import { currentMenuView } from '@/features/menu/selectors/currentMenuView';
import { cartItemOf, pricedItem } from '@/features/menu/rules/pricedItem';
import { showToast } from '@/shell/toast';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setCartIdForTransactionInitiated, setSpecialInstruction, setUseRewardsPoints } from '@/store/setters/cart';
import { setPreviouslyScannedTable } from '@/store/setters/dineIn';
import { selectSelectedOrderingMode } from '@/store/slices/applicationState';
import { store } from '@/store/store';
import { cartSnapshotOf, selectIsCartOutOfSync, selectIsCartPriced, selectNeedsCartSync } from '../selectors/cartSync';
import { addToCart } from './addToCart';
import { addUpSellingItemToCart } from './addUpSellingItemToCart';
import { clearLocalCart } from './clearLocalCart';
import { customiseCartItem } from './customiseCartItem';
import { decrementCartItem } from './decrementCartItem';
import { queueCartRequest } from './queueCartRequest';
import { incrementCartItem } from './incrementCartItem';
import { removeFromCart } from './removeFromCart';
import { type Fate, openRestaurant } from './restaurant.fixture';
import { removeUpSellingItemFromCart } from './removeUpSellingItemFromCart';
import { sendLocalCartToServer } from './sendLocalCartToServer';

jest.mock('@/shell/toast', () => ({ showToast: jest.fn(() => () => undefined) }));
const { dispatch, getState } = store;
const cart = () => getState().cartState;
const linesOnPhone = () => Object.values(cart().cartItems).map(({ title, quantity }) => `${quantity} ${title}`);
/** The number of lines in each cart on the server. */
const linesOnServer = () => restaurant.world.state.carts.map(({ cart_items }) => cart_items.length);
const send = () => dispatch(sendLocalCartToServer());

const dishOf = (id: number) => {
  const dish = currentMenuView(getState())?.findDish(id);
  if (!dish) throw new Error(`The demo menu has no dish ${id}`);
  return dish;
};
const item = (id: number) => cartItemOf(pricedItem(dishOf(id), false), 1);
const add = (id: number) => dispatch(addToCart(item(id)));

/** Delays the next response until the returned function is called. */
const hold = (restaurant: Awaited<ReturnType<typeof openRestaurant>>) => {
  let give: (_?: unknown) => void = () => undefined;
  const answered = new Promise((resolve) => {
    give = resolve;
  });
  restaurant.delayResponse = () => {
    restaurant.delayResponse = () => Promise.resolve();
    return answered;
  };
  return () => give();
};
const untilSent = () => new Promise((resolve) => setTimeout(resolve, 20));

let restaurant: Awaited<ReturnType<typeof openRestaurant>>;
beforeEach(async () => {
  jest.mocked(showToast).mockClear();
  restaurant = await openRestaurant();
  await add(1107);
});

test('changes to a cart that may have been paid for are sent as a new cart', async () => {
  await send();
  const first = cart().cartId;
  await add(1902);
  await send();
  expect(cart().cartId).toBe(first);

  dispatch(setCartIdForTransactionInitiated({ cartId: first }));
  await add(1902);
  await send();
  expect(restaurant.world.state.carts.map(({ cart_items }) => cart_items.map(({ quantity }) => quantity))).toEqual([
    [1, 1],
    [1, 2],
  ]);
  expect(cart().cartId).toBe(restaurant.world.state.carts[1]?.cart_id);
});

test.each<['applies' | 'does not apply', Fate]>([
  ['applies', 'answered'],
  ['does not apply', 'lost on the way'],
  ['does not apply', 'answer lost'],
  ['does not apply', 'server fails'],
  ['does not apply', 'refused'],
])('cashback %s after a cart request with the outcome "%s"', async (result, fate) => {
  restaurant.fate = () => fate;
  dispatch(setUseRewardsPoints(true));
  await send();
  expect(cart()).toMatchObject({
    isCashBackApplied: result === 'applies',
    isCreatingCart: false,
    isLoadingCart: false,
  });
  expect(linesOnPhone()).toEqual(['1 Sunny Side Bagel']);
});

test('the cart gets its price even if no other request is answered', async () => {
  restaurant.delayRequest = (request) => (request.includes('/carts') ? undefined : new Promise(() => undefined));
  jest.useFakeTimers();
  void send();
  await jest.advanceTimersByTimeAsync(100);
  jest.useRealTimers();
  expect(selectIsCartPriced(getState())).toBe(true);
});

test('a dish added while the cart is being sent stays in the cart', async () => {
  const answer = hold(restaurant);
  const sent = send();
  await untilSent();
  await add(1902);
  answer();
  await sent;
  expect(linesOnPhone()).toEqual(['1 Sunny Side Bagel', '1 Strawberry Shortcake']);
  expect(cart()).toMatchObject({ cartId: 8101, isCreatingCart: false });
  expect(selectIsCartPriced(getState())).toBe(false);
});

test('a new quantity survives if another dish is added before the server answers', async () => {
  await send();
  const answer = hold(restaurant);
  const changed = dispatch(incrementCartItem({ itemId: 1107 }));
  await untilSent();
  await add(1902);
  answer();
  await changed;
  expect(linesOnPhone()).toEqual(['2 Sunny Side Bagel', '1 Strawberry Shortcake']);
  await send();
  expect(restaurant.world.state.carts[0]?.cart_items.map(({ quantity }) => quantity)).toEqual([2, 1]);
});

test('a dish that is removed and added again before the server answers is in the cart once', async () => {
  await add(1902);
  await send();
  const answer = hold(restaurant);
  const changed = dispatch(decrementCartItem({ itemId: 1107 }));
  await untilSent();
  await add(1107);
  answer();
  await changed;
  expect(linesOnPhone()).toEqual(['1 Strawberry Shortcake', '1 Sunny Side Bagel']);
});

test('removing a dish while the cart is being sent makes another sync necessary', async () => {
  await send();
  await add(1902);
  const answer = hold(restaurant);
  const sent = send();
  await untilSent();
  await dispatch(removeFromCart({ itemToRemove: item(1902) }));
  answer();
  await sent;
  expect([linesOnServer(), selectNeedsCartSync(getState())]).toEqual([[2], true]);
});

test('a late response doesn’t bring back a cart that has been cleared', async () => {
  const answer = hold(restaurant);
  const sent = send();
  await untilSent();
  await dispatch(clearLocalCart());
  answer();
  await sent;
  expect(cart()).toMatchObject({ cartId: null, cartItems: {}, chargesAndAmount: {} });
});

test('a late response doesn’t take the guest back to the previous outlet', async () => {
  const next = restaurant.world.state.outlets[2];
  if (!next) throw new Error('The restaurant has one outlet only');
  const answer = hold(restaurant);
  const sent = send();
  await untilSent();
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', next));
  answer();
  await sent;
  expect(getState().applicationState.selectedOutLet?.outlet_id).toBe(2);
  expect(cart().isCreatingCart).toBe(false);
  expect(selectIsCartPriced(getState())).toBe(false);
  expect(linesOnPhone()).toEqual(['1 Sunny Side Bagel']);
});

test('the cart stops loading if it can’t be sent for lack of an outlet', async () => {
  const answer = hold(restaurant);
  const sent = send();
  await untilSent();
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', null));
  const next = send();
  answer();
  await Promise.all([sent, next]);
  expect(cart().isCreatingCart).toBe(false);
});

test('the previous table is kept until the server has accepted a cart for the new one', async () => {
  const answer = hold(restaurant);
  const sent = send();
  await untilSent();
  dispatch(setPreviouslyScannedTable({ data: { code: 'RIVER1' } }));
  answer();
  await sent;
  const tableBefore = () => getState().applicationState.previouslyScannedTable?.code;
  expect(tableBefore()).toBe('RIVER1');
  await send();
  expect(tableBefore()).toBeUndefined();
});

const sitAt = (code: string, more: object = {}) =>
  dispatch(actionDispatcher('FETCH_TABLE_DETAIL_COMPLETE', { ...restaurant.world.state.tables[code], code, ...more }));

test('the cart isn’t sent while the guest is being asked which table it is for', async () => {
  const order = Promise.withResolvers<void>();
  void queueCartRequest(() => order.promise);
  const sent = send();
  dispatch(setPreviouslyScannedTable({ data: { code: 'RIVER1' }, isShowTableChangeAlert: true }));
  sitAt('RIVER2', { isDeeplinkTable: true });
  order.resolve();
  await sent;
  expect(linesOnServer()).toEqual([]);
  expect(getState().applicationState.previouslyScannedTable?.code).toBe('RIVER1');
});

test.each([
  ['a guest without a session joins', null, undefined, 3001],
  ['a guest with an earlier session doesn’t join', { id: 7 }, undefined, undefined],
  ['a guest from another table doesn’t join', null, { code: 'RIVER2' }, undefined],
])('%s a session that has just started at their table', async (_, current_session, data, joined) => {
  dispatch(actionDispatcher('SET_SELECTED_DELIVERY_CONFIGURATION', DINE_IN_MODE));
  sitAt('RIVER1', { current_session });
  dispatch(setPreviouslyScannedTable({ data }));
  Object.assign(restaurant.world.state.tables.RIVER1 ?? {}, { current_session: { id: 3001 } });
  await send();
  expect(restaurant.world.state.carts[0]?.session_id).toBe(joined);
});

test('a cart that the server no longer knows is cleared', async () => {
  await send();
  restaurant.world.state.carts = [];
  await send();
  expect(cart()).toMatchObject({ cartId: null, cartItems: {} });
});

test('removing a suggested dish is undone if the request is lost', async () => {
  await send();
  await dispatch(addUpSellingItemToCart(item(1902)));
  expect(linesOnPhone()).toEqual(['1 Sunny Side Bagel', '1 Strawberry Shortcake']);
  restaurant.fate = () => 'lost on the way';
  await dispatch(removeUpSellingItemFromCart({ itemToRemove: item(1902) }));
  expect(linesOnPhone()).toEqual(['1 Sunny Side Bagel', '1 Strawberry Shortcake']);
  restaurant.fate = () => 'answered';
  await dispatch(removeUpSellingItemFromCart({ itemToRemove: item(1902) }));
  expect(linesOnPhone()).toEqual(['1 Sunny Side Bagel']);
});

test('a delayed request doesn’t change a cart that may have been paid for in the meantime', async () => {
  await send();
  await add(1902);
  const order = Promise.withResolvers<void>();
  void queueCartRequest(() => order.promise);
  const sent = send();
  await untilSent();
  dispatch(setCartIdForTransactionInitiated({ cartId: cart().cartId }));
  order.resolve();
  await sent;
  expect(linesOnServer()).toEqual([1, 2]);
});

test('an edit made while an order is being placed doesn’t bring back the ordered cart', async () => {
  await send();
  const order = Promise.withResolvers<void>();
  void queueCartRequest(() => order.promise);
  const sent = dispatch(addUpSellingItemToCart(item(1902)));
  await untilSent();
  await dispatch(clearLocalCart());
  order.resolve();
  await sent;
  expect([linesOnServer(), linesOnPhone()]).toEqual([[1], []]);
});

test('a cart that may have been paid for isn’t sent again until the server says whether it was ordered', async () => {
  await send();
  dispatch(setCartIdForTransactionInitiated({ cartId: cart().cartId }));
  await add(1902);
  restaurant.fate = () => 'lost on the way';
  await send();
  restaurant.fate = () => 'answered';
  expect([linesOnServer(), cart().isCartError, linesOnPhone().length]).toEqual([[1], true, 2]);

  const [paid] = restaurant.world.state.carts;
  if (paid) paid.order_id = 901;
  await send();
  expect([linesOnServer(), linesOnPhone()]).toEqual([[1], []]);
});

test('the phone is registered before the cart is sent', async () => {
  dispatch({ type: 'persist/REHYDRATE', key: 'userState', payload: { userDeviceId: null } });
  await send();
  expect(restaurant.world.state.carts.map(({ device_id }) => device_id)).toEqual([expect.any(Number)]);
});

test('removing the last dish is undone if the server fails', async () => {
  await send();
  restaurant.fate = () => 'server fails';
  await dispatch(decrementCartItem({ itemId: 1107 }));
  expect(linesOnPhone()).toEqual(['1 Sunny Side Bagel']);
  restaurant.fate = () => 'answered';
  await dispatch(decrementCartItem({ itemId: 1107 }));
  expect([linesOnServer(), linesOnPhone(), cart().cartId]).toEqual([[0], [], null]);
});

test('emptying a cart that never reached the server also clears its note', async () => {
  restaurant.fate = () => 'lost on the way';
  dispatch(setSpecialInstruction('No peanuts'));
  await send();
  await dispatch(decrementCartItem({ itemId: 1107 }));
  expect(cart()).toMatchObject({ cartItems: {}, specialInstructions: '', isCartError: false });
});

test('the units in the cart aren’t counted again when the guest types a note', () => {
  const { units } = cartSnapshotOf(getState());
  dispatch(setSpecialInstruction('No peanuts'));
  expect(cartSnapshotOf(getState()).units).toBe(units);
});

/** Changes the outlet in every response that contains one. */
const changeOutlet = (change: (outlet: Outlet) => Partial<Outlet>) => (answer: { outlets?: Outlet }) =>
  answer.outlets ? { ...answer, outlets: { ...answer.outlets, ...change(answer.outlets) } } : answer;

test('a new quantity is undone with a message while the outlet has no ordering modes', async () => {
  await send();
  restaurant.changeResponse = changeOutlet(() => ({ ordering_modes_tabs: [] }));
  await send();
  await dispatch(incrementCartItem({ itemId: 1107 }));
  expect(linesOnPhone()).toEqual(['1 Sunny Side Bagel']);
  expect(showToast).toHaveBeenCalledTimes(1);
  restaurant.changeResponse = (answer) => answer;
  await dispatch(incrementCartItem({ itemId: 1107 }));
  expect([linesOnPhone(), selectIsCartPriced(getState())]).toEqual([['2 Sunny Side Bagel'], true]);
});

test('the cart keeps its dishes while its ordering mode is paused', async () => {
  const pause = ({ ordering_modes = [] }: Outlet) => ({
    ordering_modes: ordering_modes?.map((mode) => ({ ...mode, is_enabled: mode.tab !== DELIVERY_MODE })),
  });
  restaurant.changeResponse = changeOutlet(pause);
  await send();
  await send();
  expect(linesOnPhone()).toEqual(['1 Sunny Side Bagel']);
});

test('the cart gets new prices if the outlet no longer offers the selected ordering mode', async () => {
  restaurant.changeResponse = changeOutlet(({ ordering_modes_tabs: tabs }) => ({
    ordering_modes_tabs: tabs?.filter(({ tab }) => tab !== DELIVERY_MODE),
  }));
  await send();
  expect(selectNeedsCartSync(getState())).toBe(true);
  await send();
  const { cartId, chargesAndAmount } = cart();
  const shown = restaurant.world.state.carts.find(({ cart_id }) => cart_id === cartId);
  expect(shown?.ordering_mode_id).toBe(selectSelectedOrderingMode(getState())?.orderingModeId);
  expect(chargesAndAmount.deliveryCharge).toBe(0);
});

test.each([
  ['a cart', { cart: null }],
  ['lines', { cart: { cart_id: 7, token: 'token' } }],
  ['quantities', { cart: { cart_id: 7, token: 'token', cart_items: [{ item_id: 1107, price: 189 }] } }],
])('a response without %s doesn’t change the cart', async (_, hole) => {
  await send();
  restaurant.changeResponse = (answer) => ({ ...answer, ...('cart' in answer && hole) });
  await send();
  expect(linesOnPhone()).toEqual(['1 Sunny Side Bagel']);
  expect(cart()).toMatchObject({ cartId: 8101, isCartError: true });
});

test("the menu's loading state ends even if the menu arrives after the cart has stopped waiting for it", async () => {
  await send();
  const menu = Promise.withResolvers<void>();
  restaurant.delayRequest = (request) => (request.endsWith('/cached-menu') ? menu.promise : undefined);
  restaurant.changeResponse = (answer) =>
    JSON.parse(JSON.stringify(answer).replaceAll('"item_id":1107', '"item_id":9999')) as object;
  jest.useFakeTimers();
  const sent = send();
  await jest.advanceTimersByTimeAsync(100);
  // Other cart requests don't have to wait for the menu.
  expect(await queueCartRequest(async () => 'next')).toBe('next');
  await jest.advanceTimersByTimeAsync(21_000);
  await sent;
  menu.resolve();
  await jest.advanceTimersByTimeAsync(100);
  jest.useRealTimers();
  expect(getState().categoriesState.isLoadingCategoryList).toBe(false);
});

/** Changes the lines in every response that contains a cart. */
const changeLines = (change: (lines: ServerCartItem[]) => ServerCartItem[]) => (answer: { cart?: ServerCart }) =>
  answer.cart ? { ...answer, cart: { ...answer.cart, cart_items: change(answer.cart.cart_items ?? []) } } : answer;

test('a free dish that isn’t on the menu doesn’t stop the guest from ordering', async () => {
  let menus = 0;
  let hasMenu = false;
  restaurant.delayRequest = (request) => {
    if (!request.endsWith('/cached-menu')) return undefined;
    menus += 1;
    return hasMenu ? undefined : Promise.reject(new Error('No line'));
  };
  const gift = { item_id: 9999, title: 'Cookie', quantity: 0, promotional_quantity: 1 };
  restaurant.changeResponse = changeLines((lines) => [
    ...lines.map((line) => ({ ...line, ...gift })).slice(0, 1),
    ...lines,
  ]);
  const change = async () => {
    await dispatch(incrementCartItem({ itemId: 1107 }));
    return { menus, isKnown: !selectIsCartOutOfSync(getState()) && selectIsCartPriced(getState()) };
  };
  expect(await change()).toEqual({ menus: 1, isKnown: true });
  hasMenu = true;
  expect(await change()).toEqual({ menus: 2, isKnown: true });
  expect(await change()).toEqual({ menus: 2, isKnown: true });
  expect(linesOnPhone()).toEqual(['4 Sunny Side Bagel']);
});

const inSize = (index: number, from = startCustomisation(dishOf(1201), 1), languageId = 1) => {
  const size = from.selectedVariantGroup?.options[index];
  if (!size) throw new Error('The pizza has fewer sizes');
  return chooseVariant(from, size, languageId);
};
const addPizza = (pizza: Customisation, languageId = 1) =>
  dispatch(addToCart(cartItemOf(customisedItem(pizza, { isMember: false, languageId }), 1)));

const openSheet = async (customizationIndex: number) => {
  const entry = cart().cartItems[' 1201'];
  if (!entry) throw new Error('The pizzas are not in the cart');
  await dispatch(customiseCartItem({ item: { ...entry, item_id: ' 1201', itemId: ' 1201', customizationIndex } }));
  const sheet = getState().uiModalsState.selectedCutomizationItem;
  if (!sheet) throw new Error('The sheet is closed');
  return startCustomisation(sheet, 1);
};
const sizesInCart = () =>
  cart().cartItems[' 1201']?.customizations?.map(
    ({ variant_information, addon_information }) => `${addon_information?.quantity} ${variant_information?.title}`,
  );

const isSmall = ({ variant_option_information: size }: ServerCartItem) => size?.title === 'Small';
const plain = (line: ServerCartItem) => ({ ...line, customizations: [] });
const corn = { choice_id: 31, name: 'Corn', group_name: 'On top', choicePrice: 40 };

test.each([
  ['the line before it', (lines: ServerCartItem[]) => lines.filter((line) => !isSmall(line)), ['2 Large']],
  ['one of its add-ons', (lines: ServerCartItem[]) => lines.map(plain), ['1 Small', '2 Large']],
  [
    'the line before it and one of its add-ons',
    (lines: ServerCartItem[]) => lines.filter((line) => !isSmall(line)).map(plain),
    ['2 Large'],
  ],
])('a customisation sheet still changes its own line after the server has removed %s', async (_, change, kept) => {
  await addPizza(inSize(0));
  await addPizza({ ...inSize(1), selectedAddOnsByGroup: { 3: [corn] } });
  await addPizza(inSize(2));
  const sheet = await openSheet(1);
  restaurant.changeResponse = changeLines(change);
  await send();
  await dispatch(addCustomisedItem(inSize(2, sheet)));
  expect(sizesInCart()).toEqual(kept);
});

test('a customisation sheet still changes its own line after all lines have lost the same add-on', async () => {
  for (const index of [0, 1]) await addPizza({ ...inSize(index), selectedAddOnsByGroup: { 3: [corn] } });
  const sheet = await openSheet(1);
  restaurant.changeResponse = changeLines((lines) => lines.map(plain));
  await send();
  await dispatch(addCustomisedItem(inSize(2, sheet)));
  expect(sizesInCart()).toEqual(['1 Small', '1 Large']);
});

test('editing a line that has just been merged into another one shows an error', async () => {
  await addPizza({ ...inSize(0), selectedAddOnsByGroup: { 3: [corn] } });
  await addPizza(inSize(0));
  const sheet = await openSheet(0);
  restaurant.changeResponse = changeLines((lines) => lines.map(plain));
  await send();
  await dispatch(addCustomisedItem(inSize(2, sheet)));
  expect(showToast).toHaveBeenCalledTimes(1);
});

test('if the same choice is in the cart in two languages, editing changes only the line that was pressed', async () => {
  await addPizza(inSize(0));
  await addPizza(inSize(0));
  await addPizza(inSize(0, undefined, 2), 2);
  await dispatch(addCustomisedItem(inSize(2, await openSheet(1))));
  expect(sizesInCart()).toEqual(['2 Small', '1 Large']);
});
