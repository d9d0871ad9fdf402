import type { Changes } from '../reducerOf';

/** Modals for addresses, outlets and tables. */
export interface LocationModals {
  isShowAddressSelectionModal: boolean;
  isVisibleDeliveryAddressListModal: boolean;

  isShowOutletCitySelectionModal: boolean;
  isShowOutletSelectionView?: boolean;
  isShowOutletSelectionModal: boolean;
  /** True if the guest is selecting the outlet for a table booking, not for the app. */
  isOutletSelectionForTableBookingRequest?: boolean;
  /** True if the guest is changing the outlet from the cart. Closing the address sheet then opens the outlet list. */
  isSelectOutletFromAddressScreen: boolean;
  /** True if the cart has to be sent again after the outlet or the ordering mode has changed. */
  isUpdateCartOnChangeOutlet?: boolean;

  isVisibleTakeAwayInfoModal: boolean;
  /** Sends the cart. Called by the buttons of the takeaway notice if `isUpdateCartOnChangeOutlet` is set. */
  functionToUpdateCart?: () => unknown;
  doNotShowTakeAwayInfoModal: boolean;

  isShowQrCodeScanner: boolean;
  isShowDineInSelectionModal: boolean;
  isVisibleModifyTableBookingRequestModal: boolean;
}

export interface LocationModalPayloads {
  TOGGLE_ADDRESS_SELECTION_MODAL: boolean;
  TOGGLE_DELIVERY_ADDRESS_LIST_MODAL: boolean;
  TOGGLE_OUTLET_CITY_SELECTION_MODAL: {
    isVisible: boolean;
    isUpdateCart?: boolean;
    isShowOutletSelectionView?: boolean;
  };
  TOGGLE_OUTLET_SELECTION_MODAL: { isVisible: boolean; isOutletSelectionForTableBookingRequest?: boolean };
  SELECT_OUTLET_FROM_ADDRESS_SELECTION_MODAL: boolean;
  TOGGLE_TAKE_AWAY_INFO_MODAL: { isVisible: boolean; isUpdateCart?: boolean; functionToUpdateCart?: () => unknown };
  DO_NOT_SHOW_TAKE_AWAY_INFO_MODAL: boolean;
  TOGGLE_QR_CODE_SCANNER_MODAL: { isVisible: boolean } | false;
  TOGGLE_DINE_IN_TABLE_SELECTION_MODAL: boolean;
  TOGGLE_MODIFY_TABLE_BOOKING_REQUEST: boolean;
}

export const locationModals: LocationModals = {
  isShowAddressSelectionModal: false,
  isVisibleDeliveryAddressListModal: false,

  isShowOutletCitySelectionModal: false,
  isShowOutletSelectionView: false,
  isShowOutletSelectionModal: false,
  isOutletSelectionForTableBookingRequest: false,
  isSelectOutletFromAddressScreen: false,
  isUpdateCartOnChangeOutlet: false,

  isVisibleTakeAwayInfoModal: false,
  doNotShowTakeAwayInfoModal: false,

  isShowQrCodeScanner: false,
  isShowDineInSelectionModal: false,
  isVisibleModifyTableBookingRequestModal: false,
};

export const locationModalChanges: Changes<LocationModals, LocationModalPayloads> = {
  TOGGLE_ADDRESS_SELECTION_MODAL: (_, isShowAddressSelectionModal) => ({ isShowAddressSelectionModal }),
  TOGGLE_DELIVERY_ADDRESS_LIST_MODAL: (_, isVisibleDeliveryAddressListModal) => ({ isVisibleDeliveryAddressListModal }),
  TOGGLE_OUTLET_CITY_SELECTION_MODAL: (_, { isVisible, isUpdateCart, isShowOutletSelectionView }) => ({
    isShowOutletCitySelectionModal: isVisible,
    isUpdateCartOnChangeOutlet: isUpdateCart,
    isShowOutletSelectionView,
  }),
  TOGGLE_OUTLET_SELECTION_MODAL: (_, { isVisible, isOutletSelectionForTableBookingRequest }) => ({
    isShowOutletSelectionModal: isVisible,
    isOutletSelectionForTableBookingRequest,
  }),
  SELECT_OUTLET_FROM_ADDRESS_SELECTION_MODAL: (_, isSelectOutletFromAddressScreen) => ({
    isSelectOutletFromAddressScreen,
  }),
  TOGGLE_TAKE_AWAY_INFO_MODAL: (_, { isVisible, isUpdateCart, functionToUpdateCart }) => ({
    isVisibleTakeAwayInfoModal: isVisible,
    isUpdateCartOnChangeOutlet: isUpdateCart,
    functionToUpdateCart,
  }),
  DO_NOT_SHOW_TAKE_AWAY_INFO_MODAL: (_, doNotShowTakeAwayInfoModal) => ({ doNotShowTakeAwayInfoModal }),
  TOGGLE_QR_CODE_SCANNER_MODAL: (_, scanner) => ({ isShowQrCodeScanner: scanner && scanner.isVisible }),
  TOGGLE_DINE_IN_TABLE_SELECTION_MODAL: (_, isShowDineInSelectionModal) => ({ isShowDineInSelectionModal }),
  TOGGLE_MODIFY_TABLE_BOOKING_REQUEST: (_, isVisible) => ({ isVisibleModifyTableBookingRequestModal: isVisible }),
};
