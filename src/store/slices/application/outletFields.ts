import type { RecentLocation } from '@/constants/records/address';
import type { CachedMenu } from '@/constants/records/menu';
import type {
  HomeSection,
  OrderingModeKey,
  OrderingModeTabs,
  Outlet,
  OutletSettingsPayload,
  OutletTimeSlot,
} from '@/constants/records/outlet';
import type { Amount, Flag, ServerId } from '@/constants/records/values';
import { DEFAULT_DELIVERY_MODE } from '@/constants/appConstants';
import { getDialCodeUsingCountryCode } from '@/constants/countries';
import { deviceInfo } from '@/platform/deviceInfo';
import type { Changes } from '../reducerOf';

export interface OffersCountEntry {
  ordering_mode_id: ServerId;
  offer_count: Amount;
}

/** The restaurant's outlets, and what the selected one offers: modes, hours, currency, menu, offers. */
export interface OutletFields {
  outletList: Outlet[];
  isLoadingOutlets: boolean;
  selectedOutLet: Outlet | null;
  selectedOutletCity: string | null;
  /** True from launch until the first search for an outlet has ended, and during each later search. */
  isLoadingNearestOutLet: boolean;
  /** The calling code that phone number fields start with, such as "+91". */
  defaultCountryCallingCode?: string;
  isUserSelectedOutlet: boolean;
  showOutletSelectionModalOnLaunch: boolean;
  /** Locations that the guest has confirmed on the map, newest first. */
  deliveryAddressList: RecentLocation[];

  selectedDeliveryConfig: OrderingModeKey;
  activeOrderingModesAsKeyValues: OrderingModeTabs;
  /** Minutes until the selected outlet closes, or 0 if it is closed. */
  differsOfTimesInMinutes: number | null;
  /** True while the cart screen shows the notice about the minimum order value (MOV). */
  MOVshow: boolean;
  MOVvalue: Amount;

  outletTimingSlots: OutletTimeSlot[];
  isLoadingOutletTimingSlots: boolean;
  currencySymbol: string;
  currencyCode: string;
  fassaiLicenseNo: string | null;
  categoryListDisplaySettings: Amount[];
  outletScreenDisplayConfiguration?: HomeSection[];
  isBillPaymentEnabled?: Flag;
  billPaymentConvenienceCharge?: Amount;
  billPaymentConvenienceChargeType?: string;
  isEnableOfferSuggestion?: Flag;
  isEnableBestSellingCategorySuggestion?: Flag;

  menu?: CachedMenu;
  isLoadingMenu: boolean;
  doNotShowMenuLoadingLoader: boolean;
  /**
   * The categories with a buy-one-get-one offer for which the guest pairs two dishes. The value is 1 if add-ons are
   * included when the prices of the two dishes are compared.
   */
  bogoWithViewCategoryIds: { [categoryId: string]: unknown };
  currentHeader: string;

  isOffersTabFetchingDone: boolean;
  isVisibleOffersTab?: boolean;
  isVisibleVouchers?: boolean;
  orderingModeWiseOffersCount?: OffersCountEntry[] | null;
}

type OffersCount = Pick<OutletFields, 'isVisibleOffersTab' | 'isVisibleVouchers' | 'orderingModeWiseOffersCount'>;

export interface OutletPayloads {
  FETCH_OUTLET_LIST_START: undefined;
  FETCH_OUTLET_LIST_COMPLETE: Outlet[] | null | undefined;
  FETCH_NEAREST_OUTLET_START: undefined;
  FETCH_NEAREST_OUTLET_COMPLETE: { selectedOutLet: Outlet; selectedOutletCity: string | null };
  SET_SELECTED_OUTLET: Outlet | null;
  SET_SELECTED_OUTLET_CITY: string | null;
  SET_DEFAULT_COUNTRY_CALLING_CODE: { countryCode?: string };
  IS_USER_SELECTED_OUTLET_AND_LOCATION_PERMISSION_DENIED: boolean;
  SHOW_OUTLET_SELECTION_MODAL_ON_LAUNCH: boolean;
  SET_SELECTED_ADDRESS_TO_DELIVERY_ADDRESS_LIST: RecentLocation[];
  FETCH_OUTLET_SETTINGS_COMPLETE: OutletSettingsPayload;
  UPDATE_ORDERING_MODE_SETTINGS: OrderingModeTabs;
  SET_SELECTED_DELIVERY_CONFIGURATION: OrderingModeKey;
  SET_OUTLET_CLOSING_TIME_AND_CURRENT_TIME_DIFFERENCE: number | null;
  MOV_VIEW: { show: boolean; MOVvalue: Amount };
  FETCH_MENU_START: undefined;
  FETCH_MENU_COMPLETE: CachedMenu | undefined;
  SET_BOGO_WITH_VIEW_CATEGORY_IDS: { [categoryId: ServerId]: unknown };
  SET_DO_NOT_SHOW_MENU_LOADING_LOADER: boolean;
  CHANGE_HEADER: string;
  FETCH_OFFERS_COUNT_START: undefined;
  /** `false` if the count could not be loaded. */
  FETCH_OFFERS_COUNT_COMPLETE: OffersCount | false;
}

export const outletFields: OutletFields = {
  outletList: [],
  isLoadingOutlets: false,
  selectedOutLet: null,
  selectedOutletCity: null,
  isLoadingNearestOutLet: true,
  defaultCountryCallingCode: getDialCodeUsingCountryCode({ countryCode: deviceInfo.region }),
  isUserSelectedOutlet: false,
  showOutletSelectionModalOnLaunch: false,
  deliveryAddressList: [],

  selectedDeliveryConfig: DEFAULT_DELIVERY_MODE,
  activeOrderingModesAsKeyValues: {},
  differsOfTimesInMinutes: null,
  MOVshow: false,
  MOVvalue: '',

  outletTimingSlots: [],
  isLoadingOutletTimingSlots: false,
  currencySymbol: '',
  currencyCode: '',
  fassaiLicenseNo: null,
  categoryListDisplaySettings: [],
  isBillPaymentEnabled: false,
  billPaymentConvenienceCharge: 0,
  billPaymentConvenienceChargeType: '',
  isEnableOfferSuggestion: 0,
  isEnableBestSellingCategorySuggestion: 0,

  isLoadingMenu: false,
  doNotShowMenuLoadingLoader: false,
  bogoWithViewCategoryIds: {},
  currentHeader: '',

  isOffersTabFetchingDone: false,
  isVisibleOffersTab: false,
  isVisibleVouchers: false,
  orderingModeWiseOffersCount: null,
};

const callingCodeOf = (outlet: Outlet) => outlet.outlet_address?.country_code;

export const outletChanges: Changes<OutletFields, OutletPayloads> = {
  FETCH_OUTLET_LIST_START: () => ({ isLoadingOutlets: true }),
  FETCH_OUTLET_LIST_COMPLETE: (state, outletList) => ({
    outletList: outletList ?? state.outletList,
    isLoadingOutlets: false,
    isLoadingNearestOutLet: false,
  }),
  FETCH_NEAREST_OUTLET_START: () => ({ isLoadingNearestOutLet: true }),
  FETCH_NEAREST_OUTLET_COMPLETE: (_, { selectedOutLet, selectedOutletCity }) => ({
    selectedOutLet,
    selectedOutletCity,
    defaultCountryCallingCode: callingCodeOf(selectedOutLet),
    isLoadingNearestOutLet: false,
  }),
  SET_SELECTED_OUTLET: (state, selectedOutLet) => ({
    selectedOutLet,
    defaultCountryCallingCode: selectedOutLet ? callingCodeOf(selectedOutLet) : state.defaultCountryCallingCode,
  }),
  SET_SELECTED_OUTLET_CITY: (_, selectedOutletCity) => ({ selectedOutletCity }),
  SET_DEFAULT_COUNTRY_CALLING_CODE: (_, { countryCode }) => ({ defaultCountryCallingCode: countryCode }),
  IS_USER_SELECTED_OUTLET_AND_LOCATION_PERMISSION_DENIED: (_, isUserSelectedOutlet) => ({ isUserSelectedOutlet }),
  SHOW_OUTLET_SELECTION_MODAL_ON_LAUNCH: (_, showOutletSelectionModalOnLaunch) => ({
    showOutletSelectionModalOnLaunch,
  }),
  SET_SELECTED_ADDRESS_TO_DELIVERY_ADDRESS_LIST: (_, deliveryAddressList) => ({ deliveryAddressList }),
  FETCH_OUTLET_SETTINGS_COMPLETE: (_, settings) => ({ ...settings, isLoadingOutletTimingSlots: false }),
  UPDATE_ORDERING_MODE_SETTINGS: (_, activeOrderingModesAsKeyValues) => ({ activeOrderingModesAsKeyValues }),
  SET_SELECTED_DELIVERY_CONFIGURATION: (_, selectedDeliveryConfig) => ({ selectedDeliveryConfig }),
  SET_OUTLET_CLOSING_TIME_AND_CURRENT_TIME_DIFFERENCE: (_, differsOfTimesInMinutes) => ({ differsOfTimesInMinutes }),
  MOV_VIEW: (_, { show, MOVvalue }) => ({ MOVshow: show, MOVvalue }),
  FETCH_MENU_START: () => ({ isLoadingMenu: true }),
  FETCH_MENU_COMPLETE: (_, menu) => ({ menu, isLoadingMenu: false }),
  SET_BOGO_WITH_VIEW_CATEGORY_IDS: (_, bogoWithViewCategoryIds) => ({ bogoWithViewCategoryIds }),
  SET_DO_NOT_SHOW_MENU_LOADING_LOADER: (_, doNotShowMenuLoadingLoader) => ({ doNotShowMenuLoadingLoader }),
  CHANGE_HEADER: (_, currentHeader) => ({ currentHeader }),
  FETCH_OFFERS_COUNT_START: () => ({ isOffersTabFetchingDone: false }),
  FETCH_OFFERS_COUNT_COMPLETE: (_, count) => {
    const { isVisibleOffersTab, isVisibleVouchers, orderingModeWiseOffersCount }: OffersCount = count || {};
    return { isVisibleOffersTab, isVisibleVouchers, orderingModeWiseOffersCount, isOffersTabFetchingDone: true };
  },
};
