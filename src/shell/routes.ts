import type { NavigatorScreenParams } from '@react-navigation/native';
import type { SavedAddress } from '@/constants/records/address';
import type { FaqEntry } from '@/constants/records/customer';
import type { Outlet } from '@/constants/records/outlet';
import type { Amount, ServerId } from '@/constants/records/values';

/** Which panel the map screen shows. */
export type LocationViewType = 'deliveryAddressView' | 'addAddressView' | 'editAddressView' | 'confirmLocation';

export type TabName = 'home' | 'offers' | 'pay';
type TabParams = { [Tab in TabName]: undefined };

/** Screens that aren't listed here have no params. */
interface ScreenParams {
  home: NavigatorScreenParams<TabParams>;
  'category-detail-screen': {
    categoryId?: ServerId | null;
    searchInMenu?: boolean;
    /** Only in links and push messages. `handleNavigationLink` selects the category, so the screen ignores this. */
    category_id?: ServerId;
  };
  'ios-notification-permission': { location_permission_status?: string };
  'location-screen': {
    viewType?: LocationViewType;
    animateToCurrentLocation?: boolean;
    editAddressData?: SavedAddress;
  };
  'signup-screen': { isEditProfile?: boolean };
  'help-content-screen': { header?: string; content?: string };
  'order-placed-screen': { isPastOrderDetail?: boolean; isGoBack?: boolean };
  'rewards-FAQ-list': { data?: FaqEntry[] };
  'search-delivery-address-screen': { viewType?: LocationViewType };
  'city-outlets-screen': { city?: string; outlets?: Outlet[] };
  'faq-detail': { membership?: boolean };
  'payment-option-screen': { clubMemberShipAmount?: Amount };
  'select-location-screen': { viewType?: LocationViewType };
}

type StackRoute =
  | 'language-selection'
  | 'outlet-selection-method-screen'
  | 'home'
  | 'profile'
  | 'category-detail-screen'
  | 'cart-detail'
  | 'welcome-screen'
  | 'ios-notification-permission'
  | 'location-screen'
  | 'signup-screen'
  | 'help-screen'
  | 'help-content-screen'
  | 'manage-address-screen'
  | 'manage-payment-screen'
  | 'past-orders-screen'
  | 'order-placed-screen'
  | 'payment-option-screen'
  | 'net-banking-screen'
  | 'add-new-payment-card'
  | 'apply-coupon-screen'
  | 'dine-in-orders-screen'
  | 'dine-in-table-booking-screen'
  | 'edit-table-booking-request-view'
  | 'search-screen'
  | 'rewards-statement'
  | 'rewards-FAQ-list'
  | 'add-new-upi-id-screen'
  | 'search-delivery-address-screen'
  | 'initial-codepush-update-screen'
  | 'dine-in-billing-screen'
  | 'dine-in-paymentSuccess-screen'
  | 'dine-in-payment-detail-screen'
  | 'rewards-tab'
  | 'offers-tab'
  | 'bill-payment-terms'
  | 'past-bill-payments'
  | 'club-member-success-screen'
  | 'store-location-list-screen'
  | 'alphabetical-store-list-screen'
  | 'city-outlets-screen'
  | 'view_all_vouchers'
  | 'faq-detail'
  | 'membership'
  | 'select-location-screen'
  | 'customer-rewards-points-view'
  | 'terms';

/**
 * All routes of the app. Params are always optional, because links and push messages can open any route without them.
 */
export type RouteParams = {
  [Route in StackRoute | TabName]: Route extends keyof ScreenParams ? ScreenParams[Route] | undefined : undefined;
};
export type RouteName = keyof RouteParams;

declare global {
  namespace ReactNavigation {
    // React Navigation looks for this name to type `useNavigation`.
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type
    interface RootParamList extends RouteParams {}
  }
}
