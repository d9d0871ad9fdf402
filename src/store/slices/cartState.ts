import type { CartItems, CartSnapshot, ChargesAndAmount } from '@/constants/records/cart';
import type { MenuItemView } from '@/constants/records/menuViews';
import type { OutletOffer } from '@/constants/records/offer';
import type { ServerId } from '@/constants/records/values';
import { isSameId } from '@/constants/serverValues';
import type { RootState } from '../state';
import { type Payment, selectOpenPayments } from './ledgerState';
import { reducerOf } from './reducerOf';

/** The cart on the phone, and the charges and offers that the server has worked out for its copy. */
export interface CartState {
  cartItems: CartItems;
  specialInstructions: string;
  /** Id of the server's copy of the cart. Without one, the next sync creates a copy. */
  cartId: number | null;
  cartUUID: string | null;
  /**
   * Id of the server's copy for which a transaction at the gateway was last started. Only used if `ledgerState` has no
   * payment for the cart.
   */
  transactionInitiatedCartId: number | null;
  /** Id of the server's copy that the guest last tried to order. It may have become an order since. */
  inProcessCartId: number | null;

  isCreatingCart: boolean;
  /** True while the server's copy is being updated. */
  isLoadingCart: boolean;
  /** Despite its name, true while the cart is being sent, and before it is first sent. */
  isCartUpdateCompleted: boolean;
  /** True if the cart could not be sent, or if the server refused it. */
  isCartError: boolean;
  cartErrorMessage: string;
  isValidatingCart: boolean;

  chargesAndAmount: ChargesAndAmount;
  /** The cart that `chargesAndAmount` was worked out for. */
  pricedCart: CartSnapshot | null;
  upSellingItems: MenuItemView[];
  isLoadingUpSellingItems: boolean;

  cartOffers: OutletOffer[];
  isApplyingCartOffer: boolean;
  isCartOfferError: boolean;
  isRemovingOffer: boolean;
  isRemoveOfferError: boolean;
  /** Offers that the guest has removed. The server must not apply them automatically again. */
  removedOfferIds: ServerId[];
  /** Offers whose "discount applied" message has already been shown. */
  offerListShowedDiscountPopUp: { [offerId: string]: true };

  // A summary of the applied offers.
  isOfferClubbingAllowed: boolean;
  isIncudesPromoConsolidationOffer: boolean;
  isIncludesFreeDeliveryOffer: boolean;
  isAllOffersAreAutoApplied: boolean;
  isAllOffersAreMenuDiscountOffer: boolean;
  isIncludesFlatDiscountOffer: boolean;
  flatDiscountAmount: number;
  isIncludesMenuDiscountOrFreeItemOffer: boolean;
  menuDiscountOrFreeItemDiscountAmount: number;

  /** True until the outlet is known to deliver to the chosen address. */
  isInvalidDeliveryAddress: boolean;
  isRiderUnavailable: boolean;
  /** Despite its name, true if the selected ordering mode is NOT available. */
  isSelectedOrderingModeAvailable: boolean;

  /** True if the guest wants to pay with cashback. `isCashBackApplied` follows once the server has responded. */
  useRewardsPointsForCart: boolean;
  isCashBackApplied: boolean;
}

export interface CartPayloads {
  UPDATED_LOCAL_CART_COMPLETE: CartItems | undefined;
  CART_EDITED: CartItems;
  CLEAR_CART_STATE: undefined;
  CREATE_CART_START: undefined;
  UPDATE_CART_START: undefined;
  UPDATE_CART_COMPLETE: CartItems;
  SENT_CART_OUTDATED: undefined;
  UPDATE_CART_ERROR: string | undefined;
  SET_IS_CART_UPDATING: boolean;
  SET_CART_ID: number | null;
  SET_CART_UUID: string | null;
  SET_CART_ID_FOR_INITIATED_TRANSACTION: number | null;
  IN_PROCESS_CART_ID: number | null;
  SET_SPECIAL_INSTRUCTION: string;
  SET_CART_CHARGES_AND_AMOUNT: ChargesAndAmount;
  SET_PRICED_CART: CartSnapshot;
  FETCH_UP_SELLING_ITEM_LIST_START: undefined;
  FETCH_UP_SELLING_ITEM_LIST_COMPLETE: MenuItemView[];
  APPLY_OFFER_START: undefined;
  APPLY_OFFER_COMPLETE: OutletOffer[] | undefined;
  APPLY_OFFER_ERROR: undefined;
  REMOVE_OFFER_START: undefined;
  REMOVE_OFFER_COMPLETE: OutletOffer[] | undefined;
  REMOVE_OFFER_ERROR: undefined;
  SET_REMOVED_OFFER_ID: ServerId[];
  SET_OFFERLIST_SHOWED_DISCOUNT_POP_UP: CartState['offerListShowedDiscountPopUp'];
  SET_IS_OFFER_CLUBBING_ALLOWED: boolean;
  SET_IS_OFFER_SUPPORT_PROMO_CONSOLIDATION: boolean;
  SET_IS_INCLUDES_FREE_DELIVERY_OFFER: boolean;
  SET_IS_ALL_OFFERS_ARE_AUTO_APPLIED: boolean;
  SET_IS_INCLUDES_MENU_DISCOUNT_OFFER: boolean;
  SET_IS_INCLUDES_FLAT_DISCOUNT_OFFER: Pick<CartState, 'isIncludesFlatDiscountOffer' | 'flatDiscountAmount'>;
  SET_IS_INCLUDES_OTHER_ITEM_FREE_OFFER_OR_MENU_DISCOUNT_OFFER: {
    isIncludesGetOtherItemFreeOffer: boolean;
    menuDiscountOrFreeItemDiscountAmount: number;
  };
  SET_IS_SELECTED_ORDERING_MODE_AVAILABLE: boolean;
  IS_INVALID_DELIVERY_LOCATION: boolean;
  IS_RIDER_UNAVAILABLE: boolean;
  SET_USE_REWARDS_POINTS: boolean;
  IS_CASHBACK_APPLIED: boolean;
}

export const initialState: CartState = {
  cartItems: {},
  specialInstructions: '',
  cartId: null,
  cartUUID: null,
  transactionInitiatedCartId: null,
  inProcessCartId: null,

  isCreatingCart: false,
  isLoadingCart: false,
  isCartUpdateCompleted: true,
  isCartError: false,
  cartErrorMessage: '',
  isValidatingCart: false,

  chargesAndAmount: {},
  pricedCart: null,
  upSellingItems: [],
  isLoadingUpSellingItems: false,

  cartOffers: [],
  isApplyingCartOffer: false,
  isCartOfferError: false,
  isRemovingOffer: false,
  isRemoveOfferError: false,
  removedOfferIds: [],
  offerListShowedDiscountPopUp: {},

  isOfferClubbingAllowed: true,
  isIncudesPromoConsolidationOffer: false,
  isIncludesFreeDeliveryOffer: false,
  isAllOffersAreAutoApplied: false,
  isAllOffersAreMenuDiscountOffer: false,
  isIncludesFlatDiscountOffer: false,
  flatDiscountAmount: 0,
  isIncludesMenuDiscountOrFreeItemOffer: false,
  menuDiscountOrFreeItemDiscountAmount: 0,

  isInvalidDeliveryAddress: true,
  isRiderUnavailable: true,
  isSelectedOrderingModeAvailable: false,

  useRewardsPointsForCart: false,
  isCashBackApplied: false,
};

export const storedKeys = [
  'cartItems',
  'specialInstructions',
  'cartId',
  'cartUUID',
  'cartOffers',
  'inProcessCartId',
  'removedOfferIds',
  'offerListShowedDiscountPopUp',
  'useRewardsPointsForCart',
  'transactionInitiatedCartId',
] as const satisfies readonly (keyof CartState)[];

/** Also forgets the server's copy and everything that belongs to it, so that the next dish starts a new cart. */
export const clearCartState = (): CartState => ({ ...initialState });

const sendStarted = { isCartUpdateCompleted: true, isCartError: false, cartErrorMessage: '' };
const sendEnded = { isLoadingCart: false, isCreatingCart: false, isCartUpdateCompleted: false };

export const cartState = reducerOf<CartState, CartPayloads>(
  initialState,
  {
    // Emptying the cart keeps the delivery address, so also keep the flag that says whether the address is valid.
    UPDATED_LOCAL_CART_COMPLETE: ({ isInvalidDeliveryAddress }, cartItems = {}) =>
      Object.keys(cartItems).length > 0 ? { cartItems } : { ...clearCartState(), isInvalidDeliveryAddress },
    // An edit on the cart screen. Keeps the cart's id even without dishes, so that the server's copy can be emptied.
    CART_EDITED: (_, cartItems) => ({ cartItems }),
    CLEAR_CART_STATE: clearCartState,
    CREATE_CART_START: () => ({ ...sendStarted, isCreatingCart: true }),
    UPDATE_CART_START: () => ({ ...sendStarted, isLoadingCart: true }),
    UPDATE_CART_COMPLETE: (_, cartItems) => ({ ...sendEnded, cartItems }),
    // The guest has changed the cart since it was sent, so the server's charges are for a different one.
    SENT_CART_OUTDATED: () => ({ ...sendEnded, pricedCart: null }),
    UPDATE_CART_ERROR: (_, cartErrorMessage = '') => ({ ...sendEnded, isCartError: true, cartErrorMessage }),
    SET_IS_CART_UPDATING: (_, isCartUpdateCompleted) => ({ isCartUpdateCompleted }),
    SET_CART_ID: (_, cartId) => ({ cartId }),
    SET_CART_UUID: (_, cartUUID) => ({ cartUUID }),
    SET_CART_ID_FOR_INITIATED_TRANSACTION: (_, transactionInitiatedCartId) => ({ transactionInitiatedCartId }),
    IN_PROCESS_CART_ID: (_, inProcessCartId) => ({ inProcessCartId }),
    SET_SPECIAL_INSTRUCTION: (_, specialInstructions) => ({ specialInstructions }),
    SET_CART_CHARGES_AND_AMOUNT: (_, chargesAndAmount) => ({ chargesAndAmount }),
    SET_PRICED_CART: (_, pricedCart) => ({ pricedCart, isCartError: false, cartErrorMessage: '' }),
    FETCH_UP_SELLING_ITEM_LIST_START: () => ({ isLoadingUpSellingItems: true }),
    FETCH_UP_SELLING_ITEM_LIST_COMPLETE: (_, upSellingItems) => ({ upSellingItems, isLoadingUpSellingItems: false }),
    APPLY_OFFER_START: () => ({ isApplyingCartOffer: true, isCartOfferError: false }),
    APPLY_OFFER_COMPLETE: (_, cartOffers = initialState.cartOffers) => ({ cartOffers, isApplyingCartOffer: false }),
    APPLY_OFFER_ERROR: () => ({ isApplyingCartOffer: false, isCartOfferError: true }),
    REMOVE_OFFER_START: () => ({ isRemovingOffer: true, isRemoveOfferError: false }),
    REMOVE_OFFER_COMPLETE: (_, cartOffers = initialState.cartOffers) => ({ cartOffers, isRemovingOffer: false }),
    REMOVE_OFFER_ERROR: () => ({ isRemovingOffer: false, isRemoveOfferError: true }),
    SET_REMOVED_OFFER_ID: (_, removedOfferIds) => ({ removedOfferIds }),
    SET_OFFERLIST_SHOWED_DISCOUNT_POP_UP: (_, offerListShowedDiscountPopUp) => ({ offerListShowedDiscountPopUp }),
    SET_IS_OFFER_CLUBBING_ALLOWED: (_, isOfferClubbingAllowed) => ({ isOfferClubbingAllowed }),
    SET_IS_OFFER_SUPPORT_PROMO_CONSOLIDATION: (_, isSupported) => ({ isIncudesPromoConsolidationOffer: isSupported }),
    SET_IS_INCLUDES_FREE_DELIVERY_OFFER: (_, isIncludesFreeDeliveryOffer) => ({ isIncludesFreeDeliveryOffer }),
    SET_IS_ALL_OFFERS_ARE_AUTO_APPLIED: (_, isAllOffersAreAutoApplied) => ({ isAllOffersAreAutoApplied }),
    SET_IS_INCLUDES_MENU_DISCOUNT_OFFER: (_, isAll) => ({ isAllOffersAreMenuDiscountOffer: isAll }),
    SET_IS_INCLUDES_FLAT_DISCOUNT_OFFER: (_, { isIncludesFlatDiscountOffer, flatDiscountAmount }) => ({
      isIncludesFlatDiscountOffer,
      flatDiscountAmount,
    }),
    SET_IS_INCLUDES_OTHER_ITEM_FREE_OFFER_OR_MENU_DISCOUNT_OFFER: (_, offer) => ({
      isIncludesMenuDiscountOrFreeItemOffer: offer.isIncludesGetOtherItemFreeOffer,
      menuDiscountOrFreeItemDiscountAmount: offer.menuDiscountOrFreeItemDiscountAmount,
    }),
    SET_IS_SELECTED_ORDERING_MODE_AVAILABLE: (_, isUnavailable) => ({ isSelectedOrderingModeAvailable: isUnavailable }),
    IS_INVALID_DELIVERY_LOCATION: (_, isInvalidDeliveryAddress) => ({ isInvalidDeliveryAddress }),
    IS_RIDER_UNAVAILABLE: (_, isRiderUnavailable) => ({ isRiderUnavailable }),
    SET_USE_REWARDS_POINTS: (_, useRewardsPointsForCart) => ({ useRewardsPointsForCart }),
    IS_CASHBACK_APPLIED: (_, isCashBackApplied) => ({ isCashBackApplied }),
  },
  (state, key, stored) => (key === 'cartState' && stored ? { ...state, ...stored } : state),
);

export const selectCartItems = (state: RootState) => state.cartState.cartItems;
export const selectHasCartItems = (state: RootState) => Object.keys(selectCartItems(state)).length > 0;
/** How many units of a dish the guest pays for, across all its customisations. */
export const selectQuantityOf = (itemId: ServerId) => (state: RootState) =>
  // Keys of `CartItems` begin with a space.
  state.cartState.cartItems[` ${itemId}`]?.total_quantity ?? 0;
export const selectCartId = (state: RootState) => state.cartState.cartId;
/**
 * If true, the server's copy of the cart must no longer change. Ignores payments that the guest says they haven't made,
 * and orders without an online payment.
 */
export const selectMayHaveBeenPaid = (state: RootState) => {
  const { cartId, transactionInitiatedCartId } = state.cartState;
  if (cartId === null) return false;
  const isForCart = (payment: Payment) => payment.flow === 'cart' && isSameId(payment.cartId, cartId);
  // The ledger may lack the payment, for example because it is more than a day old.
  if (!state.ledgerState.payments.some(isForCart)) return isSameId(cartId, transactionInitiatedCartId);
  return selectOpenPayments(state).some(
    (payment) => isForCart(payment) && !payment.isGivenUp && payment.whoKnows !== 'order',
  );
};
export const selectChargesAndAmount = (state: RootState) => state.cartState.chargesAndAmount;
export const selectCartOffers = (state: RootState) => state.cartState.cartOffers;
