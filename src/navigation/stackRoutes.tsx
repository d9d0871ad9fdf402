import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { RouteName, TabName } from '@/shell/routes';
import { ComesLaterScreen } from './ComesLaterScreen';
import { type LoadedLater, onFirstUse } from './onFirstUse';

export interface Route {
  screen: ComponentType;
  /** Comes up from below and stays until it is closed: a swipe to the side does not leave it. */
  isFromBelow?: boolean;
}

const comesLater: Route = { screen: ComesLaterScreen };
const comesLaterFromBelow: Route = { ...comesLater, isFromBelow: true };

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
  profile: comesLater,
  'category-detail-screen': comesLater,
  'cart-detail': comesLater,
  'welcome-screen': comesLater,
  'ios-notification-permission': {
    screen: onFirstUse(() => import('@/features/first-run/screens/NotificationAlert'), 'NotificationAlert'),
  },
  'location-screen': {
    screen: onFirstUse(() => import('@/features/location/screens/LocationScreen'), 'LocationScreen'),
  },
  'signup-screen': comesLater,
  'help-screen': { screen: onFirstUse(() => import('@/info/screens/HelpScreen'), 'HelpScreen') },
  'help-content-screen': { screen: onFirstUse(() => import('@/info/screens/HelpContentScreen'), 'HelpContentScreen') },
  'manage-address-screen': {
    screen: onFirstUse(() => import('@/features/location/screens/ManageAddress'), 'ManageAddress'),
  },
  'manage-payment-screen': comesLater,
  'past-orders-screen': comesLater,
  'order-placed-screen': comesLaterFromBelow,
  'payment-option-screen': comesLater,
  'net-banking-screen': comesLater,
  'add-new-payment-card': comesLater,
  'apply-coupon-screen': comesLater,
  'dine-in-orders-screen': comesLater,
  'dine-in-table-booking-screen': comesLater,
  'edit-table-booking-request-view': comesLater,
  'search-screen': comesLater,
  'rewards-statement': comesLater,
  'rewards-FAQ-list': comesLater,
  'add-new-upi-id-screen': comesLater,
  'search-delivery-address-screen': {
    screen: onFirstUse(() => import('@/features/location/screens/SearchDeliveryAddress'), 'SearchDeliveryAddress'),
    isFromBelow: true,
  },
  'initial-codepush-update-screen': {
    screen: onFirstUse(() => import('@/engage/screens/CodepushUpdateView'), 'CodepushUpdateView'),
  },
  'dine-in-billing-screen': comesLater,
  'dine-in-paymentSuccess-screen': comesLater,
  'dine-in-payment-detail-screen': comesLater,
  'rewards-tab': comesLater,
  'offers-tab': comesLater,
  'bill-payment-terms': comesLater,
  'past-bill-payments': comesLater,
  'club-member-success-screen': comesLater,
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
  view_all_vouchers: comesLater,
  'faq-detail': comesLater,
  membership: comesLater,
  'select-location-screen': {
    screen: onFirstUse(() => import('@/features/location/screens/SelectLocation'), 'SelectLocation'),
    isFromBelow: true,
  },
  'customer-rewards-points-view': comesLater,
  terms: comesLater,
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
