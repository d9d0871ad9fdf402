import { actionDispatcher } from '../actionDispatcher';
import { cartState as reduce, initialState, type CartState } from './cartState';

const soup = { title: 'Soup', price: 90, membership_price: null, quantity: 1, total_quantity: 1, total_amount: 90 };

/** A cart that went to the server and came back with an offer and cashback. */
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
    'the last line is taken out',
    actionDispatcher('UPDATED_LOCAL_CART_COMPLETE', {}),
    { isInvalidDeliveryAddress: false },
  ],
  ['the cart is cleared', actionDispatcher('CLEAR_CART_STATE'), {}],
])("nothing of the server's copy is left when %s", (_, action, kept) => {
  expect(reduce(synced, action)).toEqual({ ...initialState, ...kept });
});

test('a changed line leaves the rest of the cart alone, and so does a send that fails', () => {
  const cartItems = { ' 1': { ...soup, quantity: 2 } };
  const changed = reduce(synced, actionDispatcher('UPDATED_LOCAL_CART_COMPLETE', cartItems));
  expect(changed).toEqual({ ...synced, cartItems });
  const failed = reduce(changed, actionDispatcher('UPDATE_CART_ERROR', 'NETWORK ERROR'));
  expect(failed).toMatchObject({ cartItems, cartId: 12, isLoadingCart: false, isCartError: true });
});
