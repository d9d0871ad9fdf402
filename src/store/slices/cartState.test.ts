import { actionDispatcher } from '../actionDispatcher';
import { type CartState, cartState as reduce, initialState } from './cartState';

const soup = { title: 'Soup', price: 90, membership_price: null, quantity: 1, total_quantity: 1, total_amount: 90 };

/** A cart that the server knows, with an offer and cashback. */
const synced: CartState = {
  ...initialState,
  cartItems: { ' 1': soup },
  cartId: 12,
  cartUUID: 'token',
  inProcessCartId: 12,
  transactionInitiatedCartId: 12,
  chargesAndAmount: { netTotal: 80 },
  cartOffers: [{ offer_id: 5, offer_type: 'flat_discount' }],
  removedOfferIds: [4],
  offerListShowedDiscountPopUp: { 5: true },
  isIncludesFlatDiscountOffer: true,
  flatDiscountAmount: 10,
  isInvalidDeliveryAddress: false,
  isRiderUnavailable: false,
  useRewardsPointsForCart: true,
  isCashBackApplied: true,
};

test.each([
  [
    'the last dish is removed from the cart',
    actionDispatcher('UPDATED_LOCAL_CART_COMPLETE', {}),
    { isInvalidDeliveryAddress: false },
  ],
  ['the cart is cleared', actionDispatcher('CLEAR_CART_STATE'), {}],
])("when %s, the app also forgets the server's copy", (_, action, kept) => {
  expect(reduce(synced, action)).toEqual({ ...initialState, ...kept });
});

test('changing a dish keeps the rest of the cart, even if the change could not be sent', () => {
  const cartItems = { ' 1': { ...soup, quantity: 2 } };
  const changed = reduce(synced, actionDispatcher('UPDATED_LOCAL_CART_COMPLETE', cartItems));
  expect(changed).toEqual({ ...synced, cartItems });
  const failed = reduce(changed, actionDispatcher('UPDATE_CART_ERROR', 'NETWORK ERROR'));
  expect(failed).toMatchObject({ cartItems, cartId: 12, isLoadingCart: false, isCartError: true });
});
