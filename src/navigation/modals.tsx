import type { UnknownAction } from '@reduxjs/toolkit';
import type { ComponentType } from 'react';
import {
  hidePaymentFailedSheet,
  toggleAccountDeletionTermsModal,
  toggleAddressSelectionModal,
  toggleAppDevelopmentSettings,
  toggleApplyRewardsModal,
  toggleAppUpdateModal,
  toggleCartChargesModal,
  toggleCartUpdateModal,
  toggleCreateOrderLoaderModal,
  toggleCustomerRewardsEarningModal,
  toggleCutomizationModal,
  toggleDecrementCustomizationModal,
  toggleDeliveryAddressListModal,
  toggleDineInTableSelectionModal,
  toggleDiscountAppliedPopUp,
  toggleFrenchiseeInquaryModal,
  toggleIncrementCustomizationModal,
  toggleLanguageSelectionModal,
  toggleLoginModal,
  toggleModifyTableBookingRequestModal,
  toggleOfferDescriptionModal,
  toggleOrderRateModal,
  toggleOutletCitySelectionModal,
  toggleOutletSelectionModal,
  togglePaymentWebViewModal,
  togglePaytmLoginModal,
  toggleQrCodeScannerModal,
  toggleRemeedRewardsPointsModal,
  toggleSignUpModal,
  toggleTakeAwayInfoModal,
  toggleTermsModal,
  toggleUpdateModal,
} from '@/store/setters/modals';
import type { UiModalsState } from '@/store/slices/uiModalsState';
import type { AppThunk } from '@/store/thunk';
import type { ModalProps } from '@/ui/layout/modalProps';
import { lazyComponent } from './lazyComponent';

export interface GlobalModal {
  component: ComponentType<ModalProps>;
  isVisible: (modals: UiModalsState) => boolean | undefined;
  close: () => UnknownAction | AppThunk;
  /**
   * True if the modal stays open when a link or a push message opens another page, as logins, payments and updates do.
   * All others close together with their page.
   */
  outlivesPage: boolean;
  /** While this returns false, the modal is unmounted and loses its state. */
  mayMount?: (modals: UiModalsState) => boolean;
  /** Mounts the modal at launch, because it opens itself. */
  isAlwaysMounted?: boolean;
}

const OutletCitySelectionModal = lazyComponent(
  () => import('@/features/outlets/modals/OutletCitySelectionModal'),
  'OutletCitySelectionModal',
);

/** All global sheets and pop-ups. If several are open, the one that was opened last is on top. */
export const globalModals = {
  ACCOUNT_DELETION_MODAL: {
    component: lazyComponent(() => import('@/features/account/modals/AccountDeletionModal'), 'AccountDeletionModal'),
    isVisible: (modals) => modals.isVisibleAccountDeletionTermsModal,
    outlivesPage: false,
    close: () => toggleAccountDeletionTermsModal({ isVisible: false }),
  },
  APPLY_REWARDS_MODAL: {
    component: lazyComponent(() => import('@/features/rewards/modals/ApplyRewardsModal'), 'ApplyRewardsModal'),
    isVisible: (modals) => modals.isVisibleApplyRewardsModal,
    outlivesPage: false,
    close: () => toggleApplyRewardsModal({ isVisible: false }),
  },
  SIGNUP_MODAL: {
    component: lazyComponent(() => import('@/features/account/modals/SignUpModal'), 'SignUpModal'),
    isVisible: (modals) => modals.isVisibleSignUpModal,
    outlivesPage: true,
    close: () => toggleSignUpModal({ isVisible: false }),
    mayMount: (modals) => !modals.isVisibleDeliveryAddressListModal && !modals.isVisibleTakeAwayInfoModal,
  },
  DISCOUNT_APPLIED_POP_UP: {
    component: lazyComponent(() => import('@/features/offers/modals/DiscountAppliedPopUp'), 'DiscountAppliedPopUp'),
    isVisible: (modals) => modals.isVisibleAppliedDiscountPopUp,
    outlivesPage: true,
    close: () => toggleDiscountAppliedPopUp({ isVisible: false }),
  },
  REMEED_REWARDS_POINTS_MODAL: {
    component: lazyComponent(() => import('@/features/rewards/modals/CashbackRedeemedPopUp'), 'CashbackRedeemedPopUp'),
    isVisible: (modals) => modals.isVisibleReemdRewardsPointsModal,
    outlivesPage: true,
    close: () => toggleRemeedRewardsPointsModal({ isVisible: false }),
  },
  LOGIN: {
    component: lazyComponent(() => import('@/features/account/modals/AppLogin'), 'AppLogin'),
    isVisible: (modals) => modals.isShowLoginModal,
    outlivesPage: true,
    close: () => toggleLoginModal(false),
  },
  UPDATE_PROFILE: {
    component: lazyComponent(() => import('@/features/account/modals/UpdateProfileModal'), 'UpdateProfileModal'),
    isVisible: (modals) => modals.isShowUpdateModal,
    outlivesPage: false,
    close: () => toggleUpdateModal(false),
  },
  ADDRESS_SELECTION: {
    component: lazyComponent(() => import('@/features/location/modals/AddressSelectionModal'), 'AddressSelectionModal'),
    isVisible: (modals) => modals.isShowAddressSelectionModal,
    outlivesPage: false,
    close: () => toggleAddressSelectionModal(false),
  },
  OUTLET_CITY_SELECTION: {
    component: OutletCitySelectionModal,
    isVisible: (modals) => modals.isShowOutletCitySelectionModal,
    outlivesPage: false,
    close: () => toggleOutletCitySelectionModal({ isVisible: false }),
  },
  /** Lets the guest choose the outlet for a table booking. */
  OUTLET_SELECTION: {
    component: OutletCitySelectionModal,
    isVisible: (modals) => modals.isShowOutletSelectionModal,
    outlivesPage: false,
    close: () => toggleOutletSelectionModal({ isVisible: false }),
  },
  ORDER_RATE: {
    component: lazyComponent(() => import('@/features/orders/modals/OrderRateModal'), 'OrderRateModal'),
    isVisible: (modals) => modals.isShowOrderRateModal,
    outlivesPage: true,
    close: () => toggleOrderRateModal(false),
  },
  ITEM_CUSTOMIZATION: {
    component: lazyComponent(() => import('@/features/customisation/modals/CustomizeModel'), 'CustomizeModel'),
    isVisible: (modals) => modals.isShowCustomizationModal,
    outlivesPage: false,
    close: () => toggleCutomizationModal({ isVisible: false, selectedItem: null }),
  },
  INCREMENT_CUSTOMIZATION: {
    component: lazyComponent(
      () => import('@/features/customisation/modals/IncrementCustomizationModal'),
      'IncrementCustomizationModal',
    ),
    isVisible: (modals) => modals.isShowIncrementCustomizationModal,
    outlivesPage: false,
    close: () => toggleIncrementCustomizationModal({ isVisible: false, selectedItem: null }),
  },
  DECREMENT_CUSTOMIZATION: {
    component: lazyComponent(
      () => import('@/features/customisation/modals/DecrementCustomizationModal'),
      'DecrementCustomizationModal',
    ),
    isVisible: (modals) => modals.isShowDecrementCustomizationModal,
    outlivesPage: false,
    close: () => toggleDecrementCustomizationModal({ isVisible: false, selectedItem: null }),
  },
  TERMS: {
    component: lazyComponent(() => import('@/info/modals/TermsModal'), 'TermsModal'),
    isVisible: (modals) => modals.isShowTermsModal,
    outlivesPage: false,
    close: () => toggleTermsModal({ visible: false, type: null }),
  },
  PAYTM: {
    component: lazyComponent(() => import('@/features/payments/modals/PaytmLoginModal'), 'PaytmLoginModal'),
    isVisible: (modals) => modals.isShowPaytmLoginModal,
    outlivesPage: true,
    close: () => togglePaytmLoginModal(false),
  },
  CART_UPDATE: {
    component: lazyComponent(() => import('@/features/checkout/modals/CartUpdateOverlay'), 'CartUpdateOverlay'),
    isVisible: (modals) => modals.isShowCartUpdateModal,
    outlivesPage: true,
    close: () => toggleCartUpdateModal({ isVisible: false }),
  },
  PAYMENT_WEB_VIEW: {
    component: lazyComponent(() => import('@/features/payments/modals/PaymentWebViewModal'), 'PaymentWebViewModal'),
    isVisible: (modals) => modals.isShowPaymentWebViewModal,
    outlivesPage: true,
    close: () => togglePaymentWebViewModal(false),
  },
  TRANSACTION_FAILED: {
    component: lazyComponent(
      () => import('@/features/payments/modals/TransactionFailedModal'),
      'TransactionFailedModal',
    ),
    isVisible: (modals) => modals.isShowTransactionFailedModal,
    outlivesPage: true,
    close: hidePaymentFailedSheet,
  },
  CART_CHARGES: {
    component: lazyComponent(() => import('@/features/checkout/modals/CartChargesModal'), 'CartChargesModal'),
    isVisible: (modals) => modals.isShowCartChargesModal,
    outlivesPage: false,
    close: () =>
      toggleCartChargesModal({ isVisible: false, chargesAndAmount: {}, offers: [], selected_ordering_mode: '' }),
  },
  OFFER_DESCRIPTION: {
    component: lazyComponent(() => import('@/features/offers/modals/OfferDescriptionModal'), 'OfferDescriptionModal'),
    isVisible: (modals) => modals.isShowOfferDescriptionModal,
    outlivesPage: false,
    close: () => toggleOfferDescriptionModal({ offer: {}, isVisible: false }),
  },
  QR_CODE_SCANNER: {
    component: lazyComponent(() => import('@/features/dine-in/modals/QrCodeScannerModal'), 'QrCodeScannerModal'),
    isVisible: (modals) => modals.isShowQrCodeScanner,
    outlivesPage: false,
    close: () => toggleQrCodeScannerModal({ isVisible: false }),
  },
  DINE_IN_TABLE_SELECTION: {
    component: lazyComponent(
      () => import('@/features/dine-in/modals/DineInTableNumberModal'),
      'DineInTableNumberModal',
    ),
    isVisible: (modals) => modals.isShowDineInSelectionModal,
    outlivesPage: false,
    close: () => toggleDineInTableSelectionModal(false),
  },
  CUSTOMER_REWARDS_EARNING: {
    component: lazyComponent(
      () => import('@/features/rewards/modals/CustomerRewardsEarning'),
      'CustomerRewardsEarning',
    ),
    isVisible: (modals) => modals.isVisibleCustomerRewardsEarningModal,
    outlivesPage: true,
    close: () => toggleCustomerRewardsEarningModal({ isVisible: false, customersEarnedRewardsPoints: 0 }),
  },
  MODIFY_TABLE_BOOKING_REQUEST: {
    component: lazyComponent(
      () => import('@/features/dine-in/modals/ModifyTableBookingRequestView'),
      'ModifyTableBookingRequestView',
    ),
    isVisible: (modals) => modals.isVisibleModifyTableBookingRequestModal,
    outlivesPage: false,
    close: () => toggleModifyTableBookingRequestModal(false),
  },
  TAKE_AWAY_INFO_MODAL: {
    component: lazyComponent(() => import('@/features/outlets/modals/TakeAwayInfoModal'), 'TakeAwayInfoModal'),
    isVisible: (modals) => modals.isVisibleTakeAwayInfoModal,
    outlivesPage: false,
    close: () => toggleTakeAwayInfoModal({ isUpdateCart: false, isVisible: false }),
    mayMount: (modals) => !modals.isVisibleDeliveryAddressListModal,
  },
  LANGUAGE_SELECTION: {
    component: lazyComponent(
      () => import('@/features/restaurant/modals/LanguageSelectionModal'),
      'LanguageSelectionModal',
    ),
    isVisible: (modals) => modals.isShowLanguageSelectionModal,
    outlivesPage: false,
    close: () => toggleLanguageSelectionModal(false),
  },
  CREATE_ORDER: {
    component: lazyComponent(() => import('@/features/payments/modals/CreateOrderLoader'), 'CreateOrderLoader'),
    isVisible: (modals) => modals.isVisibleCreateOrderModal,
    outlivesPage: true,
    close: () => toggleCreateOrderLoaderModal(false),
  },
  APP_UPDATE_MODAL: {
    component: lazyComponent(() => import('@/engage/modals/AppUpdate'), 'AppUpdate'),
    isVisible: (modals) => modals.isVisibleAppUpdateModal,
    outlivesPage: true,
    close: () => toggleAppUpdateModal({ isVisible: false, isMandatoryUpdate: false }),
    isAlwaysMounted: true,
  },
  DELIVERY_ADDRESS_LIST_MODAL: {
    component: lazyComponent(
      () => import('@/features/location/modals/DeliveryAddressListModal'),
      'DeliveryAddressListModal',
    ),
    isVisible: (modals) => modals.isVisibleDeliveryAddressListModal,
    outlivesPage: false,
    close: () => toggleDeliveryAddressListModal(false),
  },
  FRENCHISEE_INQUARY_MODAL: {
    component: lazyComponent(() => import('@/info/modals/FrenchiseeInquaryModalNew'), 'FrenchiseeInquaryModalNew'),
    isVisible: (modals) => modals.isVisibleFrenchiseeInquaryModal,
    outlivesPage: false,
    close: () => toggleFrenchiseeInquaryModal({ isVisible: false }),
  },
  DEVELOPMENT_MODE_SETTING_MODAL: {
    component: lazyComponent(() => import('@/info/modals/DeveloperModeModal'), 'DeveloperModeModal'),
    isVisible: (modals) => modals.isVisibleAppDevelopmentSettingModal,
    outlivesPage: true,
    close: () => toggleAppDevelopmentSettings({ isVisible: false }),
    isAlwaysMounted: true,
  },
} satisfies Record<string, GlobalModal>;

export type ModalKey = keyof typeof globalModals;
