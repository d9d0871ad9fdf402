import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { RouteName, TabName } from '@/shell/routes';
import { type LazyComponent, lazyComponent } from './lazyComponent';

export interface Route {
  screen: ComponentType;
  /** Slides in from the bottom. Can't be closed with a swipe from the side. */
  isFromBelow?: boolean;
}

/** All screens except the tabs. The server uses these names in links and push messages. */
export const stackRoutes: Record<Exclude<RouteName, TabName> | 'home', Route> = {
  'language-selection': {
    screen: lazyComponent(() => import('@/features/first-run/screens/LanguageSelection'), 'LanguageSelection'),
  },
  'outlet-selection-method-screen': {
    screen: lazyComponent(
      () => import('@/features/first-run/screens/OutletSelectionMethodScreen'),
      'OutletSelectionMethodScreen',
    ),
  },
  home: { screen: lazyComponent(() => import('./TabApp'), 'TabApp') },
  profile: { screen: lazyComponent(() => import('@/features/account/screens/ProfileScreen'), 'ProfileScreen') },
  'category-detail-screen': {
    screen: lazyComponent(() => import('@/features/menu/screens/DetailScreen'), 'DetailScreen'),
  },
  'cart-detail': { screen: lazyComponent(() => import('@/features/checkout/screens/CartDetail'), 'CartDetail') },
  'welcome-screen': {
    screen: lazyComponent(() => import('@/features/account/screens/WelcomeScreen'), 'WelcomeScreen'),
  },
  'ios-notification-permission': {
    screen: lazyComponent(() => import('@/features/first-run/screens/NotificationAlert'), 'NotificationAlert'),
  },
  'location-screen': {
    screen: lazyComponent(() => import('@/features/location/screens/LocationScreen'), 'LocationScreen'),
  },
  'signup-screen': { screen: lazyComponent(() => import('@/features/account/screens/SignUp'), 'SignUp') },
  'help-screen': { screen: lazyComponent(() => import('@/info/screens/HelpScreen'), 'HelpScreen') },
  'help-content-screen': {
    screen: lazyComponent(() => import('@/info/screens/HelpContentScreen'), 'HelpContentScreen'),
  },
  'manage-address-screen': {
    screen: lazyComponent(() => import('@/features/location/screens/ManageAddress'), 'ManageAddress'),
  },
  'manage-payment-screen': {
    screen: lazyComponent(() => import('@/features/payments/screens/ManagePayments'), 'ManagePayments'),
  },
  'past-orders-screen': { screen: lazyComponent(() => import('@/features/orders/screens/PastOrders'), 'PastOrders') },
  'order-placed-screen': {
    screen: lazyComponent(() => import('@/features/orders/screens/OrderPlaced'), 'OrderPlaced'),
    isFromBelow: true,
  },
  'payment-option-screen': {
    screen: lazyComponent(() => import('@/features/payments/screens/PaymentOptions'), 'PaymentOptions'),
  },
  'net-banking-screen': {
    screen: lazyComponent(() => import('@/features/payments/screens/NetBankingScreen'), 'NetBankingScreen'),
  },
  'add-new-payment-card': {
    screen: lazyComponent(() => import('@/features/payments/screens/AddNewPaymentCard'), 'AddNewPaymentCard'),
  },
  'apply-coupon-screen': {
    screen: lazyComponent(() => import('@/features/offers/screens/CouponsList'), 'CouponsList'),
  },
  'dine-in-orders-screen': {
    screen: lazyComponent(() => import('@/features/dine-in/screens/DineInOrders'), 'DineInOrders'),
  },
  'dine-in-table-booking-screen': {
    screen: lazyComponent(
      () => import('@/features/dine-in/screens/DineInTableBookingScreen'),
      'DineInTableBookingScreen',
    ),
  },
  'edit-table-booking-request-view': {
    screen: lazyComponent(
      () => import('@/features/dine-in/screens/EditTableBookingRequest'),
      'EditTableBookingRequest',
    ),
  },
  'search-screen': { screen: lazyComponent(() => import('@/features/menu/screens/SearchScreen'), 'SearchScreen') },
  'rewards-statement': {
    screen: lazyComponent(() => import('@/features/rewards/screens/RewardsStatementScreen'), 'RewardsStatementScreen'),
  },
  'rewards-FAQ-list': {
    screen: lazyComponent(() => import('@/features/rewards/screens/RewardsFaqListScreen'), 'RewardsFaqListScreen'),
  },
  'add-new-upi-id-screen': {
    screen: lazyComponent(() => import('@/features/payments/screens/AddNewUPIID'), 'AddNewUPIID'),
  },
  'search-delivery-address-screen': {
    screen: lazyComponent(() => import('@/features/location/screens/SearchDeliveryAddress'), 'SearchDeliveryAddress'),
    isFromBelow: true,
  },
  'initial-codepush-update-screen': {
    screen: lazyComponent(() => import('@/engage/screens/CodepushUpdateView'), 'CodepushUpdateView'),
  },
  'dine-in-billing-screen': {
    screen: lazyComponent(() => import('@/features/dine-in/screens/BillPaymentScreen'), 'BillPaymentScreen'),
  },
  'dine-in-paymentSuccess-screen': {
    screen: lazyComponent(() => import('@/features/dine-in/screens/PaymentSuccess'), 'PaymentSuccess'),
  },
  'dine-in-payment-detail-screen': {
    screen: lazyComponent(() => import('@/features/dine-in/screens/PaymentDetail'), 'PaymentDetail'),
  },
  'rewards-tab': {
    screen: lazyComponent(() => import('@/features/rewards/screens/RewardsTabScreen'), 'RewardsTabScreen'),
  },
  'offers-tab': { screen: lazyComponent(() => import('@/features/offers/screens/OffersTabScreen'), 'OffersTabScreen') },
  'bill-payment-terms': {
    screen: lazyComponent(() => import('@/features/dine-in/screens/BillPaymentTermsScreen'), 'BillPaymentTermsScreen'),
  },
  'past-bill-payments': {
    screen: lazyComponent(() => import('@/features/dine-in/screens/PastBillPaymentsScreen'), 'PastBillPaymentsScreen'),
  },
  'club-member-success-screen': {
    screen: lazyComponent(
      () => import('@/features/rewards/screens/ClubMemberShipPaymentSuccess'),
      'ClubMemberShipPaymentSuccess',
    ),
  },
  'store-location-list-screen': {
    screen: lazyComponent(
      () => import('@/features/outlets/screens/StoreLocationListScreen'),
      'StoreLocationListScreen',
    ),
  },
  'alphabetical-store-list-screen': {
    screen: lazyComponent(
      () => import('@/features/outlets/screens/AlphabeticalStoreListScreen'),
      'AlphabeticalStoreListScreen',
    ),
  },
  'city-outlets-screen': {
    screen: lazyComponent(() => import('@/features/outlets/screens/CityOutletsScreen'), 'CityOutletsScreen'),
  },
  view_all_vouchers: {
    screen: lazyComponent(() => import('@/features/offers/screens/ViewAllVoucher'), 'ViewAllVoucher'),
  },
  'faq-detail': { screen: lazyComponent(() => import('@/features/rewards/screens/FaqDetail'), 'FaqDetail') },
  membership: { screen: lazyComponent(() => import('@/features/rewards/screens/Membership'), 'Membership') },
  'select-location-screen': {
    screen: lazyComponent(() => import('@/features/location/screens/SelectLocation'), 'SelectLocation'),
    isFromBelow: true,
  },
  'customer-rewards-points-view': {
    screen: lazyComponent(() => import('@/features/rewards/screens/LoyaltyScreen'), 'LoyaltyScreen'),
  },
  terms: { screen: lazyComponent(() => import('@/features/offers/screens/Terms'), 'Terms') },
};

/** Loads a screen's code before the screen is opened. */
export const loadScreen = async (name: keyof typeof stackRoutes) => {
  const { screen } = stackRoutes[name];
  if ('load' in screen) await (screen as LazyComponent<object>).load();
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
