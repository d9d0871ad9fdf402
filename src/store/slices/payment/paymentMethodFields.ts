import type { BankChannel, PaymentOptions, SavedPaymentCard, SavedUPIId, UPIApp } from '@/constants/records/payment';
import type { ServerId } from '@/constants/records/values';
import type { Changes } from '../reducerOf';

/** The outlet's payment methods, and the guest's saved cards and UPI ids. */
export interface PaymentMethodFields {
  /** Empty until loaded, and if there is no method for what the guest is paying for. */
  paymentOptions: PaymentOptions;
  isFetchingPaymentConfiguration: boolean;
  /** Id of the selected payment method. */
  selectedPaymentOption: ServerId | null;

  savedPaymentCards: SavedPaymentCard[];
  isSavedPaymentCardsLoading: boolean;
  savedUPIIds: SavedUPIId[];
  isLoadingSavedUPIIds: boolean;
  /** Always false, because no action changes it. */
  isDeletingSavedUpiId: boolean;
  upiApps: UPIApp[];
  isFetchingUpiApps: boolean;

  // Banks that the wallet provider supports: the first five, then all of them.
  initialFiveBanksList: BankChannel[];
  /** Despite its name, only for the first five banks. */
  isPaymentOptionsLoading: boolean;
  allPaytmBanks: BankChannel[];
  isAllPaytmBanksLoading: boolean;
}

export interface PaymentMethodPayloads {
  FETCH_OUTLET_PAYMENT_CONFIGURATION_COMPLETE: PaymentOptions;
  FETCH_OUTLET_PAYMENT_CONFIGURATION_ERROR: undefined;
  SET_SELECTED_PAYMENT_OPTION: ServerId | null;
  GET_SAVED_PAYMENT_CARDS_REQUEST: undefined;
  GET_SAVED_PAYMENT_CARDS_SUCCESS: SavedPaymentCard[];
  GET_SAVED_PAYMENT_CARDS_FAILURE: undefined;
  DELETE_PAYMENT_CARD_REQUEST: undefined;
  DELETE_PAYMENT_CARD_SUCCESS: { save_card_id: ServerId };
  DELETE_PAYMENT_CARD_FAILURE: undefined;
  GET_SAVED_UPI_IDS_REQUEST: undefined;
  GET_SAVED_UPI_IDS_SUCCESS: SavedUPIId[];
  GET_SAVED_UPI_IDS_FAILURE: undefined;
  DELETE_SAVED_UPI_IDS_REQUEST: undefined;
  DELETE_SAVED_UPI_IDS_SUCCESS: ServerId;
  FETCH_UPI_APPS_REQUEST: undefined;
  FETCH_UPI_APPS_RESPONSE: UPIApp[];
  GET_PAYTM_PAYMENT_OPTIONS_REQUEST: undefined;
  GET_PAYTM_PAYMENT_OPTIONS_SUCCESS: BankChannel[] | undefined;
  GET_PAYTM_PAYMENT_OPTIONS_FAILURE: undefined;
  GET_ALL_PAYTM_BANKS_REQUEST: undefined;
  GET_ALL_PAYTM_BANKS_SUCCESS: BankChannel[];
  GET_ALL_PAYTM_BANKS_FAILURE: undefined;
}

export const paymentMethodFields: PaymentMethodFields = {
  paymentOptions: {},
  isFetchingPaymentConfiguration: false,
  selectedPaymentOption: null,

  savedPaymentCards: [],
  isSavedPaymentCardsLoading: false,
  savedUPIIds: [],
  isLoadingSavedUPIIds: false,
  isDeletingSavedUpiId: false,
  upiApps: [],
  isFetchingUpiApps: false,

  initialFiveBanksList: [],
  isPaymentOptionsLoading: false,
  allPaytmBanks: [],
  isAllPaytmBanksLoading: false,
};

export const paymentMethodChanges: Changes<PaymentMethodFields, PaymentMethodPayloads> = {
  FETCH_OUTLET_PAYMENT_CONFIGURATION_COMPLETE: (_, paymentOptions) => ({
    paymentOptions,
    isFetchingPaymentConfiguration: false,
  }),
  FETCH_OUTLET_PAYMENT_CONFIGURATION_ERROR: () => ({ paymentOptions: {}, isFetchingPaymentConfiguration: false }),
  SET_SELECTED_PAYMENT_OPTION: (_, selectedPaymentOption) => ({ selectedPaymentOption }),
  GET_SAVED_PAYMENT_CARDS_REQUEST: () => ({ isSavedPaymentCardsLoading: true }),
  GET_SAVED_PAYMENT_CARDS_SUCCESS: (_, savedPaymentCards) => ({ savedPaymentCards, isSavedPaymentCardsLoading: false }),
  GET_SAVED_PAYMENT_CARDS_FAILURE: () => ({ savedPaymentCards: [], isSavedPaymentCardsLoading: false }),
  DELETE_PAYMENT_CARD_REQUEST: () => ({}),
  DELETE_PAYMENT_CARD_SUCCESS: ({ savedPaymentCards }, { save_card_id }) => ({
    savedPaymentCards: savedPaymentCards.filter(({ id }) => id !== save_card_id),
  }),
  // Nothing to restore, because a card stays in the list until the server has deleted it.
  DELETE_PAYMENT_CARD_FAILURE: () => ({}),
  GET_SAVED_UPI_IDS_REQUEST: () => ({ isLoadingSavedUPIIds: true }),
  GET_SAVED_UPI_IDS_SUCCESS: (_, savedUPIIds) => ({ savedUPIIds, isLoadingSavedUPIIds: false }),
  GET_SAVED_UPI_IDS_FAILURE: () => ({ savedUPIIds: [], isLoadingSavedUPIIds: false }),
  DELETE_SAVED_UPI_IDS_REQUEST: () => ({}),
  DELETE_SAVED_UPI_IDS_SUCCESS: ({ savedUPIIds }, deletedId) => ({
    savedUPIIds: savedUPIIds.filter(({ id }) => id !== deletedId),
  }),
  FETCH_UPI_APPS_REQUEST: () => ({ isFetchingUpiApps: true }),
  FETCH_UPI_APPS_RESPONSE: (_, upiApps) => ({ upiApps, isFetchingUpiApps: false }),
  GET_PAYTM_PAYMENT_OPTIONS_REQUEST: () => ({ isPaymentOptionsLoading: true }),
  GET_PAYTM_PAYMENT_OPTIONS_SUCCESS: (_, banks = []) => ({
    initialFiveBanksList: banks,
    isPaymentOptionsLoading: false,
  }),
  GET_PAYTM_PAYMENT_OPTIONS_FAILURE: () => ({ initialFiveBanksList: [], isPaymentOptionsLoading: false }),
  GET_ALL_PAYTM_BANKS_REQUEST: () => ({ isAllPaytmBanksLoading: true }),
  GET_ALL_PAYTM_BANKS_SUCCESS: (_, allPaytmBanks) => ({ allPaytmBanks, isAllPaytmBanksLoading: false }),
  GET_ALL_PAYTM_BANKS_FAILURE: () => ({ isAllPaytmBanksLoading: false }),
};
