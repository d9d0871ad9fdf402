import type { ServerId } from '@/constants/records/values';
import { actionDispatcher } from '../actionDispatcher';
import type { PricedItem } from '../slices/modals/itemModals';
import type { UiModalsPayloads } from '../slices/uiModalsState';
import type { AppThunk } from '../thunk';
import { setIsSetToSetDeliveryAddress } from './location';

// Account, terms, language, app updates, developer settings and franchise enquiries

/** `false` closes the login, but keeps the phone number for the next time. */
export const toggleLoginModal = (login: UiModalsPayloads['TOGGLE_LOGIN_MODAL']) =>
  actionDispatcher('TOGGLE_LOGIN_MODAL', login);

/** `routeName` is the route to open after the login. */
export const setLoginNextScreen = (routeName?: string | null) =>
  actionDispatcher('SET_LOGIN_NAVIGATION_SCREEN', routeName);

export const toggleSignUpModal = (signUp?: UiModalsPayloads['TOGGLE_SIGNUP_MODAL']) =>
  actionDispatcher('TOGGLE_SIGNUP_MODAL', signUp);

export const toggleUpdateModal = (isVisible: boolean) => actionDispatcher('TOGGLE_UPDATE_MODAL', isVisible);

export const toggleAccountDeletionTermsModal = (modal: { isVisible: boolean }) =>
  actionDispatcher('TOGGLE_ACCOUNT_DELETION_TERMS_MODAL', modal);

export const toggleTermsModal = (terms: UiModalsPayloads['TOGGLE_TERMS_MODAL']) =>
  actionDispatcher('TOGGLE_TERMS_MODAL', terms);

/** If there is a next screen, the guest has to select a language before it opens. */
export const toggleLanguageSelectionModal = (isVisible: boolean, nextScreenAfterLanguageSelection?: string | null) =>
  actionDispatcher('TOGGLE_LANGUAGE_SELECTION_MODAL', {
    params: isVisible,
    nextScreenAfterLanguageSelection,
  });

export const toggleAppUpdateModal = (update: UiModalsPayloads['TOGGLE_APP_UPDATE_MODAL']) =>
  actionDispatcher('TOGGLE_APP_UPDATE_MODAL', update);

export const setIsNativeForceUpdate = (isForced: boolean) => actionDispatcher('SET_IS_NATIVE_UPDATE', isForced);

export const setStoreVersion = (version: string) => actionDispatcher('SET_STORE_VERSION', version);

export const toggleAppDevelopmentSettings = (modal: { isVisible: boolean }) =>
  actionDispatcher('TOGGLE_APP_DEVELOPMENT_MODE_SETTING_MODAL', modal);

export const toggleFrenchiseeInquaryModal = (modal: { isVisible: boolean }) =>
  actionDispatcher('TOGGLE_FRENCHISEE_INQUARY_MODAL', modal);

// Addresses, outlets and tables

/** Closing the address list also ends the selection of a delivery address for the cart. */
export const toggleAddressSelectionModal =
  (isVisible: boolean): AppThunk =>
  (dispatch, getState) => {
    const wasVisible = getState().uiModalsState.isShowAddressSelectionModal;
    dispatch(actionDispatcher('TOGGLE_ADDRESS_SELECTION_MODAL', isVisible));
    if (wasVisible && !isVisible) dispatch(setIsSetToSetDeliveryAddress(false));
  };

export const toggleDeliveryAddressListModal = (isVisible: boolean) =>
  actionDispatcher('TOGGLE_DELIVERY_ADDRESS_LIST_MODAL', isVisible);

/** Does nothing, because "View all" in the address list opens a screen instead of a modal. */
export const selectAddressListModal =
  (_: { isVisible: boolean }): AppThunk =>
  () => {};

export const toggleOutletCitySelectionModal = (modal: UiModalsPayloads['TOGGLE_OUTLET_CITY_SELECTION_MODAL']) =>
  actionDispatcher('TOGGLE_OUTLET_CITY_SELECTION_MODAL', modal);

export const toggleOutletSelectionModal = (modal: UiModalsPayloads['TOGGLE_OUTLET_SELECTION_MODAL']) =>
  actionDispatcher('TOGGLE_OUTLET_SELECTION_MODAL', modal);

export const setIsSelectOutletFromAddressSelectionModal = (isSelecting: boolean) =>
  actionDispatcher('SELECT_OUTLET_FROM_ADDRESS_SELECTION_MODAL', isSelecting);

const takeAwayInfoScreens = ['home', 'cart-detail'];

/**
 * Opens the takeaway notice only on home and on the cart screen, and not for guests who have opted out of it. Returns
 * true if the notice is open. If not, the caller has to do what the notice's buttons would have done.
 */
export const toggleTakeAwayInfoModal =
  (notice: UiModalsPayloads['TOGGLE_TAKE_AWAY_INFO_MODAL']): AppThunk<boolean> =>
  (dispatch, getState) => {
    const { applicationState, uiModalsState } = getState();
    const isUnwanted = notice.isVisible && uiModalsState.doNotShowTakeAwayInfoModal;
    if (!takeAwayInfoScreens.includes(applicationState.currentActiveScreen)) {
      dispatch(actionDispatcher('TOGGLE_TAKE_AWAY_INFO_MODAL', { isVisible: false, isUpdateCart: false }));
    } else if (!isUnwanted) {
      dispatch(actionDispatcher('TOGGLE_TAKE_AWAY_INFO_MODAL', notice));
    }
    return getState().uiModalsState.isVisibleTakeAwayInfoModal;
  };

export const setDoNotShowTakeAwayInfoModal = (isUnwanted: boolean) =>
  actionDispatcher('DO_NOT_SHOW_TAKE_AWAY_INFO_MODAL', isUnwanted);

export const toggleQrCodeScannerModal = (scanner: UiModalsPayloads['TOGGLE_QR_CODE_SCANNER_MODAL']) =>
  actionDispatcher('TOGGLE_QR_CODE_SCANNER_MODAL', scanner);

export const toggleDineInTableSelectionModal = (isVisible: boolean) =>
  actionDispatcher('TOGGLE_DINE_IN_TABLE_SELECTION_MODAL', isVisible);

export const toggleModifyTableBookingRequestModal = (isVisible: boolean) =>
  actionDispatcher('TOGGLE_MODIFY_TABLE_BOOKING_REQUEST', isVisible);

// Customising a dish, and pairing two for an offer

export const toggleCutomizationModal = (sheet: UiModalsPayloads['TOGGLE_CUSTOMIZATION_MODAL']) =>
  actionDispatcher('TOGGLE_CUSTOMIZATION_MODAL', sheet);

export const toggleIncrementCustomizationModal = (sheet: UiModalsPayloads['TOGGLE_INCREMENT_CUSTOMIZATION_MODAL']) =>
  actionDispatcher('TOGGLE_INCREMENT_CUSTOMIZATION_MODAL', sheet);

export const toggleDecrementCustomizationModal = (sheet: UiModalsPayloads['TOGGLE_DECREMENT_CUSTOMIZATION_MODAL']) =>
  actionDispatcher('TOGGLE_DECREMENT_CUSTOMIZATION_MODAL', sheet);

/** The first call sets the first dish of a pair. Each later call sets the second dish. */
export const setCoupledOfferItems =
  (item: PricedItem): AppThunk =>
  (dispatch, getState) => {
    const { coupledOfferItems } = getState().uiModalsState;
    const pair = coupledOfferItems ? { ...coupledOfferItems, coupled_item2: item } : { coupled_item1: item };
    dispatch(actionDispatcher('SET_COUPLED_OFFER_ITEMS', pair));
  };

export const resetCoupledOfferItems = () => actionDispatcher('SET_COUPLED_OFFER_ITEMS', null);

export const toggleCoupledOfferModal = (isVisible: boolean) =>
  actionDispatcher('TOGGLE_COUPLED_OFFER_MODAL', isVisible);

export const setIsBogoOfferApplidInCoupledModal = (isApplied: boolean) =>
  actionDispatcher('IS_BOGO_OFFER_APPLID_IN_COUPLED_MODAL', isApplied);

export const setShowAddedWithAnimation = (isAnimated: boolean) =>
  actionDispatcher('SET_SHOW_ADDED_WITH_ANIMATION', isAnimated);

// Cart, offers and cashback

/**
 * Blocks touches on the cart while the server is working on it. `itemIdToUpdate` names the control that shows a
 * spinner.
 */
export const toggleCartUpdateModal = (update: UiModalsPayloads['TOGGLE_CART_UPDATE_MODAL']) =>
  actionDispatcher('TOGGLE_CART_UPDATE_MODAL', update);

export const toggleCartChargesModal = (bill: UiModalsPayloads['TOGGLE_CART_CHARGES_MODAL']) =>
  actionDispatcher('TOGGLE_CART_CHARGES_MODAL', bill);

export const toggleOfferDescriptionModal = (modal: UiModalsPayloads['TOGGLE_OFFER_DESCRIPTION_MODAL']) =>
  actionDispatcher('TOGGLE_OFFER_DESCRIPTION_MODAL', modal);

/** An empty string means that no code has been copied. */
export const setCopiedOfferId = (offerId: ServerId) => actionDispatcher('SET_COPIED_OFFER_ID', offerId);

export const toggleDiscountAppliedPopUp = (popUp: UiModalsPayloads['DISCOUNT_APPLIED_POP_UP']) =>
  actionDispatcher('DISCOUNT_APPLIED_POP_UP', popUp);

export const toggleApplyRewardsModal = (modal: UiModalsPayloads['TOGGLE_APPLY_REWARDS_MODAL']) =>
  actionDispatcher('TOGGLE_APPLY_REWARDS_MODAL', modal);

export const toggleRemeedRewardsPointsModal = (popUp: UiModalsPayloads['REWARDS_POINT_REMEED_VIEW']) =>
  actionDispatcher('REWARDS_POINT_REMEED_VIEW', popUp);

export const toggleCustomerRewardsEarningModal = (popUp: UiModalsPayloads['TOGGLE_CUSTOMER_REWARDS_EARNING_MODAL']) =>
  actionDispatcher('TOGGLE_CUSTOMER_REWARDS_EARNING_MODAL', popUp);

// Payment and rating

export const toggleCreateOrderLoaderModal = (isVisible: boolean) =>
  actionDispatcher('TOGGLE_CREATE_ORDER_LOADER_MODAL', isVisible);

export const togglePaytmLoginModal = (isVisible: boolean) => actionDispatcher('TOGGLE_PAYTM_LOGIN_MODAL', isVisible);

export const togglePaymentWebViewModal = (isVisible: boolean) =>
  actionDispatcher('TOGGLE_PAYMENT_WEB_VIEW_MODAL', isVisible);

export const toggleTransactionFailedModal = (sheet: UiModalsPayloads['TOGGLE_TRANSACTION_FAILED_MODAL']) =>
  actionDispatcher('TOGGLE_TRANSACTION_FAILED_MODAL', sheet);

/**
 * Without a message, the sheet shows what is known about the payment. With only one button, it offers other payment
 * methods, but no retry.
 */
export const showPaymentFailedSheet = (message = '', showTwoButtons = true) =>
  toggleTransactionFailedModal({ isVisible: true, message, showTwoButtons });

export const hidePaymentFailedSheet = () =>
  toggleTransactionFailedModal({ isVisible: false, message: '', showTwoButtons: true });

export const toggleOrderRateModal = (isVisible: boolean) => actionDispatcher('TOGGLE_ORDER_RATE_MODAL', isVisible);
