import { DEFAULT_APP_LANGUAGE_ID } from '@/constants/appConstants';
import { RESTAURANT_ID } from '@/constants/buildSettings';
import type { RestaurantSettings } from '@/constants/records/outlet';
import { BOTTOM_TAB_BAR_HEIGHT } from '@/platform/tabBarHeight';
import type { RootState } from '../state';
import { dineInChanges, type DineInFields, dineInFields, type DineInPayloads } from './application/dineInFields';
import { outletChanges, type OutletFields, outletFields, type OutletPayloads } from './application/outletFields';
import { applySettings, type SettingsFields, settingsFields } from './application/settingsFields';
import { shellChanges, type ShellFields, shellFields, type ShellPayloads } from './application/shellFields';
import { reducerOf } from './reducerOf';

/** The restaurant, its outlets, dining in, and the app itself. */
export interface ApplicationState extends SettingsFields, OutletFields, DineInFields, ShellFields {
  /** Already true at launch, before the first request. */
  isLoadingRestaurantSettings: boolean;
  /**
   * False if the latest request for the settings has succeeded. Otherwise, the app uses older ones, which may be in
   * another language.
   */
  areSettingsOutdated: boolean;
}

export interface ApplicationPayloads extends OutletPayloads, DineInPayloads, ShellPayloads {
  FETCH_RESTAURANT_SETTINGS_START: undefined;
  FETCH_RESTAURANT_SETTINGS_COMPLETE: RestaurantSettings | null | undefined;
  SET_LOGO_HEIGHT: number;
  LOGOUT_COMPLETE: undefined;
  UPDATE_RIDER_LOCATION_TRACKING_FLAG: undefined;
}

export const initialState: ApplicationState = {
  ...settingsFields,
  ...outletFields,
  ...dineInFields,
  ...shellFields,
  isLoadingRestaurantSettings: true,
  areSettingsOutdated: true,
};

export const storedKeys = [
  'fcmToken',
  'intro_tracking_data',
  'language',
  'languageId',
  'languageList',
  'languageLabels',
  'appIntroLogo',
  'restaurantName',
  'brandColor',
  'secondaryColor',
  'locationSelectorColor',
  'locationDeliverableColor',
  'locationUndeliverableColor',
  'pickupSelectorColor',
  'pickUpTabColor',
  'categoryFontColor',
  'categoryOptionsColor',
  'restaurantId',
  'baseUrl',
  'showOutletSelectionModalOnLaunch',
  'isDeveloperMode',
  'isCustomerEmailRequired',
  'outletCount',
  'selectedDeliveryConfig',
  'deliveryAddressList',
  'isRequestedTracking',
  'usersDineInOrders',
  'mainLogoHeight',
  'logoHeight',
  'usersCurrentSessionDetail',
  'isHasSelfServeOrder',
  'isShowOrderArrivingView',
  'lastTimeLogWhenCheckedForUpdate',
  'selectedOutLet',
  'newAddedOutletList',
  'enquiryBannerUrl',
  'isShowNewOutletBanner',
  'isShowEnquiryBanner',
  'isSocialLinkEnabled',
  'socialLinks',
  'appFooterLogo',
] as const satisfies readonly (keyof ApplicationState)[];

export const applicationState = reducerOf<ApplicationState, ApplicationPayloads>(
  initialState,
  {
    ...outletChanges,
    ...dineInChanges,
    ...shellChanges,
    FETCH_RESTAURANT_SETTINGS_START: () => ({ isLoadingRestaurantSettings: true }),
    FETCH_RESTAURANT_SETTINGS_COMPLETE: (state, settings) => ({
      ...(settings && applySettings(state, settings)),
      codePushDownloadedData: {},
      // Settings prove that the phone is online, so the tab bar needs no room for the connection error.
      bottomTabBarHight: settings ? BOTTOM_TAB_BAR_HEIGHT : state.bottomTabBarHight,
      isLoadingRestaurantSettings: false,
      areSettingsOutdated: !settings,
    }),
    SET_LOGO_HEIGHT: (_, logoHeight) => ({ logoHeight }),
    // The next guest must not see this guest's locations and bills.
    LOGOUT_COMPLETE: () => ({
      deliveryAddressList: initialState.deliveryAddressList,
      pastBillPayments: initialState.pastBillPayments,
      billingAmountData: initialState.billingAmountData,
      userEnteredBillValue: initialState.userEnteredBillValue,
    }),
    UPDATE_RIDER_LOCATION_TRACKING_FLAG: () => ({ isEnabledLocationTracking: false }),
  },
  (state, key, stored?: Partial<ApplicationState>) =>
    key === 'applicationState' && stored
      ? {
          ...state,
          ...stored,
          // Don't restore empty values. With them, the app could never reach a server again.
          restaurantId: stored.restaurantId || RESTAURANT_ID,
          baseUrl: stored.baseUrl || state.baseUrl,
          eventLanguageId: DEFAULT_APP_LANGUAGE_ID,
          tableDetail: null,
          isLoadingRestaurantSettings: true,
        }
      : state,
);

export const selectLanguage = (state: RootState) => state.applicationState.language;
export const selectLanguageId = (state: RootState) => state.applicationState.languageId;
export const selectLanguageList = (state: RootState) => state.applicationState.languageList;
export const selectLanguageLabels = (state: RootState) => state.applicationState.languageLabels;
export const selectRestaurantName = (state: RootState) => state.applicationState.restaurantName;
export const selectBrandColor = (state: RootState) => state.applicationState.brandColor;
export const selectSecondaryColor = (state: RootState) => state.applicationState.secondaryColor;
export const selectAppIntroLogo = (state: RootState) => state.applicationState.appIntroLogo;
export const selectAppFooterLogo = (state: RootState) => state.applicationState.appFooterLogo;
export const selectCurrencySymbol = (state: RootState) => state.applicationState.currencySymbol;
export const selectOutletList = (state: RootState) => state.applicationState.outletList;
export const selectOutletCount = (state: RootState) => state.applicationState.outletCount;
export const selectSelectedOutlet = (state: RootState) => state.applicationState.selectedOutLet;
export const selectOutletId = (state: RootState) => selectSelectedOutlet(state)?.outlet_id;
export const selectOrderingModeTabs = (state: RootState) => state.applicationState.activeOrderingModesAsKeyValues;
export const selectHasModes = (state: RootState) => Object.keys(selectOrderingModeTabs(state)).length > 0;
export const selectSelectedModeKey = (state: RootState) => state.applicationState.selectedDeliveryConfig;
export const selectMenu = (state: RootState) => state.applicationState.menu;
export const selectTableDetail = (state: RootState) => state.applicationState.tableDetail;
export const selectBottomTabBarHeight = (state: RootState) => state.applicationState.bottomTabBarHight;
export const selectIsTryAgainCall = (state: RootState) => state.applicationState.isTryAgainCall;
export const selectIsDeveloperMode = (state: RootState) => state.applicationState.isDeveloperMode;

/** The tab of the selected ordering mode. `undefined` if the outlet has no tabs or isn't known yet. */
export const selectSelectedOrderingMode = ({ applicationState: state }: RootState) =>
  state.activeOrderingModesAsKeyValues[state.selectedDeliveryConfig];

/**
 * The tab whose ordering mode applies to carts and offers. If guests can only pay bills on the selected tab, this is
 * the first tab where they can order.
 */
export const selectModeToOrderIn = (state: RootState) => {
  const tab = selectSelectedOrderingMode(state);
  return tab?.isStatic ? Object.values(selectOrderingModeTabs(state)).find(({ isStatic }) => !isStatic) : tab;
};
export const selectModeKeyToOrderIn = (state: RootState) =>
  selectModeToOrderIn(state)?.key ?? selectSelectedModeKey(state);

/** A phone can be connected without reaching the internet, so this checks both. */
export const selectIsOnline = ({ applicationState: state }: RootState) =>
  Boolean(state.is_app_connected_to_internet && state.isInternetReachable);

/** True if the restaurant's settings have been loaded before, even at an earlier launch. */
export const selectHasSettings = ({ applicationState: state }: RootState) =>
  Boolean(state.restaurantName || state.outletCount > 0);

/**
 * True once the guest has finished the first run, even at an earlier launch. Unlike `isIntroCompleted`, doesn't require
 * an answer about notifications on iOS.
 */
export const selectIsFirstRunOver = ({ applicationState: { intro_tracking_data: steps } }: RootState) =>
  Boolean(steps?.registrationComplete);
