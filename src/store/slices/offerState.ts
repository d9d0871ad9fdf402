import { DISPLAY_IN_CART_TAB } from '@/constants/appConstants';
import type {
  ApplicableOffer,
  OfferDisplaySetting,
  OutletOffer,
  PurchasedVoucherPass,
  SuggestedOffer,
  VoucherPass,
} from '@/constants/records/offer';
import type { ServerId } from '@/constants/records/values';
import type { RootState } from '../state';
import { reducerOf } from './reducerOf';

/** Offers and voucher passes of the selected outlet. */
export interface OfferState {
  /** Offers for the selected ordering mode. `allOffers` has those of the whole outlet, for when the mode changes. */
  offers: OutletOffer[];
  allOffers: OutletOffer[];
  isOffersLoading: boolean;
  /**
   * Offers for the cart. They are separate, because the offers tab stays mounted behind the coupon screen and updates
   * its own list.
   */
  coupons: OutletOffer[];
  isLoadingCoupons: boolean;
  vouchers: OutletOffer[];
  allVouchers: OutletOffer[];
  isVoucherListLoading: boolean;
  /** The pass that the vouchers belong to. */
  passIdOfVouchers: ServerId | null;

  /** Offers that the server suggests for the cart. */
  suggestedOffer: SuggestedOffer[];
  /** The category screen shows how much more the guest has to spend to unlock the next of these offers. */
  applicableOffers: ApplicableOffer[];
  /** Ids of the unlocked offers that have been celebrated with confetti. Free delivery has the id "free_delivery". */
  hasAnimated: ServerId[];

  /**
   * The server's response about the guest's own pass. `membership` is `null` if they have none, and `undefined` if that
   * isn't known.
   */
  voucherCustomerDetail: { membership?: PurchasedVoucherPass | null } | null;
  isVoucherLoading: boolean;
  /** The server's response about the pass that is for sale. */
  getVoucherDetail: { membership?: VoucherPass | null } | null;
  getVoucherLoading: boolean;
}

export interface OfferPayloads {
  FETCH_OFFERS_LIST_START: OfferDisplaySetting | undefined;
  FETCH_OFFERS_LIST_COMPLETE: {
    orderingModeWiseData: OutletOffer[];
    allOffers: OutletOffer[];
    place?: OfferDisplaySetting;
  };
  FETCH_VOUCHER_LIST_START: undefined;
  FETCH_VOUCHER_LIST_COMPLETE: {
    orderingModeWiseData: OutletOffer[];
    allVouchers: OutletOffer[];
    membershipId?: ServerId;
  };
  FETCH_SUGGESTED_OFFERS_LIST_COMPLETE: SuggestedOffer[];
  SET_APPLICABLE_OFFERS: ApplicableOffer[];
  SET_ANIMATED_OFFERS: ServerId[];
  FETCH_VOUCHER_CUSTOMER_DETAIL_START: undefined;
  FETCH_VOUCHER_CUSTOMER_DETAIL_COMPLETED: OfferState['voucherCustomerDetail'];
  GET_VOUCHER_CUSTOMER_DETAIL_START: undefined;
  GET_VOUCHER_CUSTOMER_DETAIL_COMPLETED: OfferState['getVoucherDetail'];
}

export const initialState: OfferState = {
  offers: [],
  allOffers: [],
  isOffersLoading: false,
  coupons: [],
  isLoadingCoupons: false,
  vouchers: [],
  allVouchers: [],
  isVoucherListLoading: false,
  passIdOfVouchers: null,

  suggestedOffer: [],
  applicableOffers: [],
  hasAnimated: [],

  voucherCustomerDetail: null,
  isVoucherLoading: false,
  getVoucherDetail: null,
  getVoucherLoading: false,
};

export const offerState = reducerOf<OfferState, OfferPayloads>(initialState, {
  FETCH_OFFERS_LIST_START: (_, place) =>
    place === DISPLAY_IN_CART_TAB ? { isLoadingCoupons: true } : { isOffersLoading: true },
  FETCH_OFFERS_LIST_COMPLETE: (_, { orderingModeWiseData, allOffers, place }) =>
    place === DISPLAY_IN_CART_TAB
      ? { coupons: orderingModeWiseData, isLoadingCoupons: false }
      : { offers: orderingModeWiseData, allOffers, isOffersLoading: false },
  FETCH_VOUCHER_LIST_START: () => ({ isVoucherListLoading: true }),
  FETCH_VOUCHER_LIST_COMPLETE: (state, { orderingModeWiseData, allVouchers, membershipId }) => ({
    vouchers: orderingModeWiseData,
    allVouchers,
    isVoucherListLoading: false,
    passIdOfVouchers: membershipId ?? state.passIdOfVouchers,
  }),
  FETCH_SUGGESTED_OFFERS_LIST_COMPLETE: (_, suggestedOffer) => ({ suggestedOffer }),
  SET_APPLICABLE_OFFERS: (_, applicableOffers) => ({ applicableOffers }),
  SET_ANIMATED_OFFERS: (_, hasAnimated) => ({ hasAnimated }),
  FETCH_VOUCHER_CUSTOMER_DETAIL_START: () => ({ isVoucherLoading: true }),
  FETCH_VOUCHER_CUSTOMER_DETAIL_COMPLETED: (_, voucherCustomerDetail) => ({
    voucherCustomerDetail,
    isVoucherLoading: false,
  }),
  GET_VOUCHER_CUSTOMER_DETAIL_START: () => ({ getVoucherLoading: true }),
  GET_VOUCHER_CUSTOMER_DETAIL_COMPLETED: (_, getVoucherDetail) => ({ getVoucherDetail, getVoucherLoading: false }),
});

export const selectApplicableOffers = (state: RootState) => state.offerState.applicableOffers;
