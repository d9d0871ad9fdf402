import { omit } from 'es-toolkit/object/omit';
import type { ServerCart } from '@/constants/records/cart';
import type { Outlet } from '@/constants/records/outlet';
import { addToCart } from '@/features/cart/actions/addToCart';
import { type Fate, openRestaurant } from '@/features/cart/actions/restaurant.fixture';
import { sendLocalCartToServer } from '@/features/cart/actions/sendLocalCartToServer';
import { cartItemOf, pricedItem } from '@/features/menu/rules/pricedItem';
import { currentMenuView } from '@/features/menu/selectors/currentMenuView';
import { systemAlert } from '@/platform/systemAlert';
import { actionDispatcher } from '@/store/actionDispatcher';
import { setCartIdForTransactionInitiated } from '@/store/setters/cart';
import { store } from '@/store/store';
import { serverCartOf } from '../../../../stand-in/carts/carts';
import { applyOffer } from './applyOffer';
import { removeCartOffer } from './removeCartOffer';

const { dispatch, getState } = store;
const cart = () => getState().cartState;
const codes = () => cart().cartOffers.map(({ coupon_code }) => coupon_code);

const add = async (id: number, count: number) => {
  const dish = currentMenuView(getState())?.findDish(id);
  if (!dish) throw new Error(`The demo menu has no dish ${id}`);
  for (let unit = 0; unit < count; unit++) await dispatch(addToCart(cartItemOf(pricedItem(dish, false), 1)));
};

let restaurant: Awaited<ReturnType<typeof openRestaurant>>;
const alerts = jest.spyOn(systemAlert, 'show').mockImplementation(() => undefined);
beforeEach(async () => {
  alerts.mockClear();
  restaurant = await openRestaurant();
});

test('applying a code without a cart on the server shows no error', async () => {
  expect(await dispatch(applyOffer('BITE75'))).toBe(true);
  expect(alerts).not.toHaveBeenCalled();
});

test('applying and removing an offer updates the price of the cart', async () => {
  // The five dishes cost 445, so the 20% discount is 89.
  await add(1404, 5);
  await dispatch(sendLocalCartToServer());
  const before = cart().chargesAndAmount.netTotal ?? 0;

  expect(await dispatch(applyOffer('welcome20'))).toBe(true);
  expect(codes()).toEqual(['WELCOME20']);
  expect(cart()).toMatchObject({ flatDiscountAmount: 89, isApplyingCartOffer: false });
  expect(cart().chargesAndAmount.netTotal).toBeLessThan(before - 89);
  expect(getState().uiModalsState.appliedDiscountInfo).toEqual({ amount: 89, offerCode: 'WELCOME20' });

  await dispatch(removeCartOffer(501));
  expect(cart()).toMatchObject({ cartOffers: [], removedOfferIds: [501], offerListShowedDiscountPopUp: {} });
  expect(cart().chargesAndAmount.netTotal).toBe(before);

  await dispatch(applyOffer('WELCOME20'));
  expect(cart().removedOfferIds).toEqual([]);
});

test('the cart doesn’t stay busy if the outlet is cleared while a code is being applied', async () => {
  await add(1404, 1);
  await dispatch(sendLocalCartToServer());
  await add(1404, 4);
  const sent = Promise.withResolvers<void>();
  restaurant.delayRequest = (request) => (request.startsWith('PUT') ? sent.promise : undefined);
  const applied = dispatch(applyOffer('WELCOME20'));
  await new Promise((resolve) => setTimeout(resolve, 20));
  dispatch(actionDispatcher('SET_SELECTED_OUTLET', null));
  sent.resolve();
  expect(await applied).toBe(false);
  expect(cart().isApplyingCartOffer).toBe(false);
});

test('a free dish is added and removed together with its offer', async () => {
  await add(1404, 5);
  await dispatch(sendLocalCartToServer());
  await dispatch(applyOffer('COOLER'));
  expect(cart().cartItems[' 2003']).toMatchObject({ total_quantity: 0, promotional_quantity: 1 });
  expect(cart()).toMatchObject({ menuDiscountOrFreeItemDiscountAmount: 119, flatDiscountAmount: 0 });
  // Sending the cart again must not turn the free dish into a paid one.
  await dispatch(sendLocalCartToServer());
  expect(restaurant.world.state.carts[0]?.cart_items).toHaveLength(1);
  await dispatch(removeCartOffer(506));
  expect(Object.keys(cart().cartItems)).toEqual([' 1404']);
});

test('a coupon stays when a new cart replaces one that may have been paid for, even if a request fails', async () => {
  await add(1404, 5);
  await dispatch(sendLocalCartToServer());
  await dispatch(applyOffer('WELCOME20'));
  dispatch(setCartIdForTransactionInitiated({ cartId: cart().cartId }));
  // The three requests check whether the cart has become an order, create the new cart, and apply its offer.
  const fates: Fate[] = ['answered', 'answered', 'lost on the way'];
  restaurant.fate = () => fates.shift() ?? 'answered';
  await dispatch(sendLocalCartToServer());
  expect([codes(), cart().isCartError]).toEqual([['WELCOME20'], true]);
  await dispatch(sendLocalCartToServer());
  expect(codes()).toEqual(['WELCOME20']);
  expectCartMatchesServer();
});

test('an alert tells the guest why a code was rejected', async () => {
  await add(1404, 1);
  await dispatch(sendLocalCartToServer());
  expect(await dispatch(applyOffer('BITE75'))).toBe(false);
  expect(alerts.mock.calls[0]?.[0]).toMatchObject({
    message: expect.stringMatching(/Add 1 more from .* to use BITE75/),
  });
  expect(cart()).toMatchObject({ cartOffers: [], isCartOfferError: true, isApplyingCartOffer: false });
});

/** Checks that the phone shows the same offers and total as the server's copy of the cart. */
const expectCartMatchesServer = () => {
  const kept = restaurant.world.state.carts.find(({ cart_id }) => cart_id === cart().cartId);
  const { offers, net_total } = (kept && serverCartOf(restaurant.world, kept)) ?? {};
  expect(codes()).toEqual(offers?.map(({ coupon_code }) => coupon_code));
  expect(cart().chargesAndAmount.netTotal).toBe(net_total);
};

test.each([
  ['applying', ['WELCOME20'], async () => dispatch(applyOffer('WELCOME20'))],
  ['removing', [], async () => dispatch(removeCartOffer(501))],
])('%s an offer works while the cart is being sent', async (_, expected, change) => {
  await add(1404, 5);
  await dispatch(sendLocalCartToServer());
  if (expected.length === 0) await dispatch(applyOffer('WELCOME20'));
  for (const order of [
    [change, () => dispatch(sendLocalCartToServer())],
    [() => dispatch(sendLocalCartToServer()), change],
  ]) {
    const waits = [200, 0];
    restaurant.delayResponse = () => new Promise((resolve) => setTimeout(resolve, waits.shift()));
    await Promise.all(order.map((start) => start()));
    expect(codes()).toEqual(expected);
    expectCartMatchesServer();
  }
});

test('a code for a cart that may have been paid for is applied to a new cart', async () => {
  await add(1404, 5);
  await dispatch(sendLocalCartToServer());
  const paid = cart().cartId;
  dispatch(setCartIdForTransactionInitiated({ cartId: paid }));
  restaurant.fate = () => 'lost on the way';
  expect(await dispatch(applyOffer('WELCOME20'))).toBe(false);
  restaurant.fate = () => 'answered';
  expect(await dispatch(applyOffer('WELCOME20'))).toBe(true);
  expect(codes()).toEqual(['WELCOME20']);
  expect(cart().cartId).not.toBe(paid);
  expect(restaurant.world.state.carts.map(({ offer_ids }) => offer_ids)).toEqual([undefined, [501]]);
});

test('a dish that didn’t reach the server is sent before an offer is applied', async () => {
  await add(1404, 5);
  await dispatch(sendLocalCartToServer());
  await add(1107, 1);
  restaurant.fate = () => 'lost on the way';
  await dispatch(sendLocalCartToServer());
  restaurant.fate = () => 'answered';
  await dispatch(applyOffer('WELCOME20'));
  expect(Object.keys(cart().cartItems)).toEqual([' 1404', ' 1107']);
  expectCartMatchesServer();
});

test('an incomplete response to an offer request doesn’t empty the cart', async () => {
  await add(1404, 5);
  await dispatch(sendLocalCartToServer());
  restaurant.changeResponse = (answer) =>
    'outlet' in answer ? { ...answer, outlet: omit(answer.outlet as Outlet, ['ordering_modes_tabs']) } : answer;
  await dispatch(applyOffer('WELCOME20'));
  await dispatch(sendLocalCartToServer());
  expect(codes()).toEqual(['WELCOME20']);
  restaurant.changeResponse = (answer) =>
    'cart' in answer ? { ...answer, cart: omit(answer.cart as ServerCart, ['cart_items']) } : answer;
  await dispatch(removeCartOffer(501));
  expect(codes()).toEqual(['WELCOME20']);
  expect(Object.keys(cart().cartItems)).toEqual([' 1404']);
});
