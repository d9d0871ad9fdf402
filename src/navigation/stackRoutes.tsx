import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { RouteName, TabName } from '@/shell/routes';
import { type LoadedLater, onFirstUse } from './onFirstUse';

export interface Route {
  screen: ComponentType;
  /** Comes up from below and stays until it is closed: a swipe to the side does not leave it. */
  isFromBelow?: boolean;
}

/** Every screen but the tabs. Names are as the server sends them in links and messages. */
export const stackRoutes: Record<Exclude<RouteName, TabName> | 'home', Route> = {
  'language-selection': {
    screen: onFirstUse(() => import('@/features/first-run/screens/LanguageSelection'), 'LanguageSelection'),
  },
  'outlet-selection-method-screen': {
    screen: onFirstUse(
      () => import('@/features/first-run/screens/OutletSelectionMethodScreen'),
      'OutletSelectionMethodScreen',
    ),
  },
  home: { screen: onFirstUse(() => import('./TabApp'), 'TabApp') },
  profile: { screen: onFirstUse(() => import('@/features/account/screens/ProfileScreen'), 'ProfileScreen') },
  'category-detail-screen': {
    screen: onFirstUse(() => import('@/features/menu/screens/DetailScreen'), 'DetailScreen'),
  },
  'cart-detail': { screen: onFirstUse(() => import('@/features/checkout/screens/CartDetail'), 'CartDetail') },
  'welcome-screen': { screen: onFirstUse(() => import('@/features/account/screens/WelcomeScreen'), 'WelcomeScreen') },
  'ios-notification-permission': {
    screen: onFirstUse(() => import('@/features/first-run/screens/NotificationAlert'), 'NotificationAlert'),
  },
  'location-screen': {
    screen: onFirstUse(() => import('@/features/location/screens/LocationScreen'), 'LocationScreen'),
  },
  'signup-screen': { screen: onFirstUse(() => import('@/features/account/screens/SignUp'), 'SignUp') },
  'help-screen': { screen: onFirstUse(() => import('@/info/screens/HelpScreen'), 'HelpScreen') },
  'help-content-screen': { screen: onFirstUse(() => import('@/info/screens/HelpContentScreen'), 'HelpContentScreen') },
  'manage-address-screen': {
    screen: onFirstUse(() => import('@/features/location/screens/ManageAddress'), 'ManageAddress'),
  },
  'manage-payment-screen': {
    screen: onFirstUse(() => import('@/features/payments/screens/ManagePayments'), 'ManagePayments'),
  },
  'past-orders-screen': { screen: onFirstUse(() => import('@/features/orders/screens/PastOrders'), 'PastOrders') },
  'order-placed-screen': {
    screen: onFirstUse(() => import('@/features/orders/screens/OrderPlaced'), 'OrderPlaced'),
    isFromBelow: true,
  },
  'payment-option-screen': {
    screen: onFirstUse(() => import('@/features/payments/screens/PaymentOptions'), 'PaymentOptions'),
  },
  'net-banking-screen': {
    screen: onFirstUse(() => import('@/features/payments/screens/NetBankingScreen'), 'NetBankingScreen'),
  },
  'add-new-payment-card': {
    screen: onFirstUse(() => import('@/features/payments/screens/AddNewPaymentCard'), 'AddNewPaymentCard'),
  },
  'apply-coupon-screen': { screen: onFirstUse(() => import('@/features/offers/screens/CouponsList'), 'CouponsList') },
  'dine-in-orders-screen': {
    screen: onFirstUse(() => import('@/features/dine-in/screens/DineInOrders'), 'DineInOrders'),
  },
  'dine-in-table-booking-screen': {
    screen: onFirstUse(() => import('@/features/dine-in/screens/DineInTableBookingScreen'), 'DineInTableBookingScreen'),
  },
  'edit-table-booking-request-view': {
    screen: onFirstUse(() => import('@/features/dine-in/screens/EditTableBookingRequest'), 'EditTableBookingRequest'),
  },
  'search-screen': { screen: onFirstUse(() => import('@/features/menu/screens/SearchScreen'), 'SearchScreen') },
  'rewards-statement': {
    screen: onFirstUse(() => import('@/features/rewards/screens/RewardsStatementScreen'), 'RewardsStatementScreen'),
  },
  'rewards-FAQ-list': {
    screen: onFirstUse(() => import('@/features/rewards/screens/RewardsFaqListScreen'), 'RewardsFaqListScreen'),
  },
  'add-new-upi-id-screen': {
    screen: onFirstUse(() => import('@/features/payments/screens/AddNewUPIID'), 'AddNewUPIID'),
  },
  'search-delivery-address-screen': {
    screen: onFirstUse(() => import('@/features/location/screens/SearchDeliveryAddress'), 'SearchDeliveryAddress'),
    isFromBelow: true,
  },
  'initial-codepush-update-screen': {
    screen: onFirstUse(() => import('@/engage/screens/CodepushUpdateView'), 'CodepushUpdateView'),
  },
  'dine-in-billing-screen': {
    screen: onFirstUse(() => import('@/features/dine-in/screens/BillPaymentScreen'), 'BillPaymentScreen'),
  },
  'dine-in-paymentSuccess-screen': {
    screen: onFirstUse(() => import('@/features/dine-in/screens/PaymentSuccess'), 'PaymentSuccess'),
  },
  'dine-in-payment-detail-screen': {
    screen: onFirstUse(() => import('@/features/dine-in/screens/PaymentDetail'), 'PaymentDetail'),
  },
  'rewards-tab': {
    screen: onFirstUse(() => import('@/features/rewards/screens/RewardsTabScreen'), 'RewardsTabScreen'),
  },
  'offers-tab': { screen: onFirstUse(() => import('@/features/offers/screens/OffersTabScreen'), 'OffersTabScreen') },
  'bill-payment-terms': {
    screen: onFirstUse(() => import('@/features/dine-in/screens/BillPaymentTermsScreen'), 'BillPaymentTermsScreen'),
  },
  'past-bill-payments': {
    screen: onFirstUse(() => import('@/features/dine-in/screens/PastBillPaymentsScreen'), 'PastBillPaymentsScreen'),
  },
  'club-member-success-screen': {
    screen: onFirstUse(
      () => import('@/features/rewards/screens/ClubMemberShipPaymentSuccess'),
      'ClubMemberShipPaymentSuccess',
    ),
  },
  'store-location-list-screen': {
    screen: onFirstUse(() => import('@/features/outlets/screens/StoreLocationListScreen'), 'StoreLocationListScreen'),
  },
  'alphabetical-store-list-screen': {
    screen: onFirstUse(
      () => import('@/features/outlets/screens/AlphabeticalStoreListScreen'),
      'AlphabeticalStoreListScreen',
    ),
  },
  'city-outlets-screen': {
    screen: onFirstUse(() => import('@/features/outlets/screens/CityOutletsScreen'), 'CityOutletsScreen'),
  },
  view_all_vouchers: { screen: onFirstUse(() => import('@/features/offers/screens/ViewAllVoucher'), 'ViewAllVoucher') },
  'faq-detail': { screen: onFirstUse(() => import('@/features/rewards/screens/FaqDetail'), 'FaqDetail') },
  membership: { screen: onFirstUse(() => import('@/features/rewards/screens/Membership'), 'Membership') },
  'select-location-screen': {
    screen: onFirstUse(() => import('@/features/location/screens/SelectLocation'), 'SelectLocation'),
    isFromBelow: true,
  },
  'customer-rewards-points-view': {
    screen: onFirstUse(() => import('@/features/rewards/screens/LoyaltyScreen'), 'LoyaltyScreen'),
  },
  terms: { screen: onFirstUse(() => import('@/features/offers/screens/Terms'), 'Terms') },
};

/** Gets the code of a screen before it is drawn. */
export const loadScreen = async (name: keyof typeof stackRoutes) => {
  const { screen } = stackRoutes[name];
  if ('load' in screen) await (screen as LoadedLater<object>).load();
};

export const screenOptions: NativeStackNavigationOptions = {
  headerShown: false,
  animation: 'slide_from_right',
  gestureEnabled: true,
};

export const orderPlacedScreenOptions: NativeStackNavigationOptions = {
  animation: 'slide_from_bottom',
  gestureEnabled: false,
};
