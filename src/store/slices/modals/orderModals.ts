import type { CartCashback, ChargesAndAmount } from '@/constants/records/cart';
import type { OutletOffer } from '@/constants/records/offer';
import type { OrderCart, OrderCharges } from '@/constants/records/order';
import type { OrderingModeKey } from '@/constants/records/outlet';
import type { Amount, ServerId } from '@/constants/records/values';
import type { CartPayloads } from '../cartState';
import type { Changes } from '../reducerOf';

/** Modals for the cart, offers, cashback, payment and rating. */
export interface OrderModals {
  /** Shows an invisible layer that blocks touches on the cart while the server is working on it. */
  isShowCartUpdateModal: boolean;
  /** Names the control that shows a spinner while its change is being sent. Empty if there is none. */
  itemIdToUpdate?: string | null;
  isShowCartChargesModal: boolean;
  chargesAndAmount: ChargesAndAmount | OrderCharges;
  offers?: OrderCart['offers'];
  selected_ordering_mode?: OrderingModeKey | '';
  /** Defaults to the currency of the selected outlet. */
  chargesCurrency?: string;

  isShowOfferDescriptionModal: boolean;
  modalOffer: Partial<OutletOffer>;
  /** The offer whose code was copied last. Empty if there is none. */
  copiedCodeId: ServerId;
  isVisibleAppliedDiscountPopUp: boolean;
  appliedDiscountInfo?: { amount: number; offerCode: string } | null;
  isVisibleApplyRewardsModal: boolean;
  cashbackData?: CartCashback | null;
  isVisibleReemdRewardsPointsModal: boolean;
  remeededRewardsPoints?: CartCashback | null;
  isVisibleCustomerRewardsEarningModal: boolean;
  customersEarnedRewardsPoints?: Amount | null;

  isVisibleCreateOrderModal: boolean;
  isShowPaytmLoginModal: boolean;
  isShowPaymentWebViewModal: boolean;
  isShowTransactionFailedModal: boolean;
  transactionFailedMessage?: string;
  /** Offers a retry as well as other payment methods. */
  showTwoButtons?: boolean;
  isShowOrderRateModal: boolean;
}

export interface OrderModalPayloads extends Pick<CartPayloads, 'CLEAR_CART_STATE' | 'UPDATED_LOCAL_CART_COMPLETE'> {
  TOGGLE_CART_UPDATE_MODAL: { isVisible: boolean; itemIdToUpdate?: string | null };
  TOGGLE_CART_CHARGES_MODAL: { isVisible: boolean } & Pick<
    OrderModals,
    'chargesAndAmount' | 'offers' | 'selected_ordering_mode' | 'chargesCurrency'
  >;
  TOGGLE_OFFER_DESCRIPTION_MODAL: { isVisible: boolean; offer: OrderModals['modalOffer'] };
  SET_COPIED_OFFER_ID: ServerId;
  DISCOUNT_APPLIED_POP_UP: { isVisible: boolean; appliedDiscountInfo?: OrderModals['appliedDiscountInfo'] };
  TOGGLE_APPLY_REWARDS_MODAL: { isVisible: boolean; cashbackData?: CartCashback | null };
  REWARDS_POINT_REMEED_VIEW: { isVisible: boolean; cashback?: CartCashback | null };
  TOGGLE_CUSTOMER_REWARDS_EARNING_MODAL: { isVisible: boolean; customersEarnedRewardsPoints?: Amount | null };
  TOGGLE_CREATE_ORDER_LOADER_MODAL: boolean;
  TOGGLE_PAYTM_LOGIN_MODAL: boolean;
  TOGGLE_PAYMENT_WEB_VIEW_MODAL: boolean;
  TOGGLE_TRANSACTION_FAILED_MODAL: { isVisible: boolean; message?: string; showTwoButtons?: boolean };
  TOGGLE_ORDER_RATE_MODAL: boolean;
}

export const orderModals: OrderModals = {
  isShowCartUpdateModal: false,
  itemIdToUpdate: '',
  isShowCartChargesModal: false,
  chargesAndAmount: {},
  offers: [],

  isShowOfferDescriptionModal: false,
  modalOffer: {},
  copiedCodeId: '',
  isVisibleAppliedDiscountPopUp: false,
  appliedDiscountInfo: null,
  isVisibleApplyRewardsModal: false,
  cashbackData: null,
  isVisibleReemdRewardsPointsModal: false,
  remeededRewardsPoints: null,
  isVisibleCustomerRewardsEarningModal: false,
  customersEarnedRewardsPoints: null,

  isVisibleCreateOrderModal: false,
  isShowPaytmLoginModal: false,
  isShowPaymentWebViewModal: false,
  isShowTransactionFailedModal: false,
  isShowOrderRateModal: false,
};

/** A message about the cart may wait until the guest returns to it, but it must not appear for the next cart. */
const closeCartMessages = () => ({ isVisibleAppliedDiscountPopUp: false, isVisibleReemdRewardsPointsModal: false });

export const orderModalChanges: Changes<OrderModals, OrderModalPayloads> = {
  CLEAR_CART_STATE: closeCartMessages,
  UPDATED_LOCAL_CART_COMPLETE: (_, items = {}) => (Object.keys(items).length > 0 ? {} : closeCartMessages()),
  TOGGLE_CART_UPDATE_MODAL: (_, { isVisible, itemIdToUpdate }) => ({
    isShowCartUpdateModal: isVisible,
    itemIdToUpdate,
  }),
  TOGGLE_CART_CHARGES_MODAL: (_, { isVisible, chargesAndAmount, offers, selected_ordering_mode, chargesCurrency }) => ({
    isShowCartChargesModal: isVisible,
    chargesAndAmount,
    offers,
    selected_ordering_mode,
    chargesCurrency,
  }),
  TOGGLE_OFFER_DESCRIPTION_MODAL: (_, { isVisible, offer }) => ({
    isShowOfferDescriptionModal: isVisible,
    modalOffer: offer,
  }),
  SET_COPIED_OFFER_ID: (_, copiedCodeId) => ({ copiedCodeId }),
  DISCOUNT_APPLIED_POP_UP: (_, { isVisible, appliedDiscountInfo }) => ({
    isVisibleAppliedDiscountPopUp: isVisible,
    appliedDiscountInfo,
  }),
  TOGGLE_APPLY_REWARDS_MODAL: (_, { isVisible, cashbackData }) => ({
    isVisibleApplyRewardsModal: isVisible,
    cashbackData,
  }),
  REWARDS_POINT_REMEED_VIEW: (_, { isVisible, cashback }) => ({
    isVisibleReemdRewardsPointsModal: isVisible,
    remeededRewardsPoints: cashback,
  }),
  TOGGLE_CUSTOMER_REWARDS_EARNING_MODAL: (_, { isVisible, customersEarnedRewardsPoints }) => ({
    isVisibleCustomerRewardsEarningModal: isVisible,
    customersEarnedRewardsPoints,
  }),
  TOGGLE_CREATE_ORDER_LOADER_MODAL: (_, isVisibleCreateOrderModal) => ({ isVisibleCreateOrderModal }),
  TOGGLE_PAYTM_LOGIN_MODAL: (_, isShowPaytmLoginModal) => ({ isShowPaytmLoginModal }),
  TOGGLE_PAYMENT_WEB_VIEW_MODAL: (_, isShowPaymentWebViewModal) => ({ isShowPaymentWebViewModal }),
  TOGGLE_TRANSACTION_FAILED_MODAL: (_, { isVisible, message, showTwoButtons }) => ({
    isShowTransactionFailedModal: isVisible,
    transactionFailedMessage: message,
    showTwoButtons,
  }),
  TOGGLE_ORDER_RATE_MODAL: (_, isShowOrderRateModal) => ({ isShowOrderRateModal }),
};
