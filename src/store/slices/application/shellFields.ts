import type { HelpPage, LanguageLabels, LanguageListEntry } from '@/constants/records/outlet';
import { DEFAULT_APP_LANGUAGE, DEFAULT_APP_LANGUAGE_ID } from '@/constants/appConstants';
import { API_BASE_URL, RESTAURANT_ID } from '@/constants/buildSettings';
import { BOTTOM_TAB_BAR_HEIGHT, BOTTOM_TAB_BAR_HEIGHT_WITH_INTERNET_ERROR_VIEW } from '@/platform/tabBarHeight';
import type { Changes } from '../reducerOf';

/** Which steps of the first run are done. Steps with nothing to choose count as done. */
export interface IntroTracking {
  appLaunchScreen: boolean;
  languageScreen: boolean;
  notificationScreen: boolean;
  locationScreen: boolean;
  registrationComplete: boolean;
}

/** Language, first run, connection, help pages, updates and developer mode. */
export interface ShellFields {
  language: string;
  languageId: number;
  /** The language of analytics events, whichever language the guest uses. */
  eventLanguageId: number;
  languageList: LanguageListEntry[];
  languageLabels: LanguageLabels;
  is_loading_language_labels: boolean;

  intro_tracking_data: IntroTracking | null;
  hasNotificationPermission?: boolean;
  /** True once the app has asked for permission to track, or found that it doesn't have to ask. */
  isRequestedTracking: boolean;
  fcmToken: string | null;

  is_app_connected_to_internet?: boolean | null;
  isInternetReachable?: boolean | null;
  bottomTabBarHight: number;
  /** True from a press on "Try again" in the connection error until a screen has reloaded. */
  isTryAgainCall: boolean;
  currentActiveScreen: string;
  /** When the app went to the background, in milliseconds since 1970. */
  outletFetchTimeOut: number | null;
  doNotShowBottomTabAccessories: boolean;

  restaurantLegals: HelpPage[];
  isLoadingRestaurantLegals: boolean;
  accountDeletionWarning: string;

  codePushDownloadProgress: number;
  /** In bytes. 0 if there is no update, if its size is unknown, or if the download has failed. */
  codePushDownloadedData?: { receivedBytes?: number; totalBytes?: number } | 0;
  installingUpdate: boolean;
  /** `timeLog` is in milliseconds since 1970. */
  lastTimeLogWhenCheckedForUpdate: { timeLog: number } | null;
  appCurrentVersion?: string;

  restaurantId: number | string;
  baseUrl: string;
  isDeveloperMode: boolean;
}

export interface ShellPayloads {
  FETCH_LANGUAGE_LIST_START: undefined;
  FETCH_LANGUAGE_LIST_COMPLETE: LanguageListEntry[] | null | undefined;
  FETCH_LANGUAGE_LABELS_START: undefined;
  FETCH_LANGUAGE_LABELS_COMPLETE: LanguageLabels | null | undefined;
  SET_APP_LANGUAGE: { languageCode: string; languageId: number };
  SET_EVENT_APP_LANGUAGE: { eventLanguageId: number };
  FETCH_WELCOME_TEXT_START: undefined;
  FETCH_WELCOME_TEXT_COMPLETE: unknown;
  FETCH_WELCOME_TEXT_FAILED: undefined;

  SET_INTRO_TRACKING_DATA: IntroTracking;
  IS_HAS_NOTIFICATION_PERMISSION: boolean;
  SET_IS_TRACKING_REQUESTED: boolean;

  SET_APP_INTERNET_STATUS: boolean | null | undefined;
  SET_IS_INTERNET_REACHABLE: boolean | null | undefined;
  IS_TRY_AGAIN_CALL: boolean;
  SET_CURRENT_ACTIVE_SCREEN: string;
  SET_OUTLET_FETCH_TIMEOUT: number | null;
  SET_DO_NOT_SHOW_BOTTOM_TAB_BAR_ACCESSORIES: boolean;

  FETCH_RESTAURANT_LEGALS_START: undefined;
  FETCH_RESTAURANT_LEGALS_COMPLETE: { data: HelpPage[]; accountDeletionWarning?: string | null };

  DOWNLOADING_CODE_PUSH_UPDATE: {
    downloadingProgressInPercentage: number;
    downloadedData: ShellFields['codePushDownloadedData'];
  };
  INSTALLING_CODE_PUSH_UPDATE: boolean;
  LOG_LAST_CHECKED_CODEPUSH_UPDATE_TIME: { timeLog: number };
  SET_APP_CURRENT_VERSION: string;
  SET_APP_UPDATE_STATUS: unknown;

  SET_IS_DEVELOPER_MODE: boolean;
  SET_APP_DEVELOPMENT_MODE_SETTINGS: Pick<ShellFields, 'baseUrl' | 'restaurantId'>;
}

export const shellFields: ShellFields = {
  language: DEFAULT_APP_LANGUAGE,
  languageId: DEFAULT_APP_LANGUAGE_ID,
  eventLanguageId: DEFAULT_APP_LANGUAGE_ID,
  languageList: [],
  languageLabels: {},
  is_loading_language_labels: false,

  intro_tracking_data: null,
  isRequestedTracking: false,
  fcmToken: null,

  isInternetReachable: true,
  bottomTabBarHight: BOTTOM_TAB_BAR_HEIGHT,
  isTryAgainCall: false,
  currentActiveScreen: '',
  outletFetchTimeOut: null,
  doNotShowBottomTabAccessories: false,

  restaurantLegals: [],
  isLoadingRestaurantLegals: false,
  accountDeletionWarning: '',

  codePushDownloadProgress: 0,
  installingUpdate: false,
  lastTimeLogWhenCheckedForUpdate: null,

  restaurantId: RESTAURANT_ID,
  baseUrl: API_BASE_URL,
  isDeveloperMode: false,
};

/** Depends on whether the connection error is shown below the tab bar. An unknown connection counts as offline. */
const tabBarHeight = (isOnline?: boolean | null) =>
  isOnline ? BOTTOM_TAB_BAR_HEIGHT : BOTTOM_TAB_BAR_HEIGHT_WITH_INTERNET_ERROR_VIEW;

// If a response lacks the languages or the labels, the current ones stay.
export const shellChanges: Changes<ShellFields, ShellPayloads> = {
  FETCH_LANGUAGE_LIST_START: () => ({}),
  FETCH_LANGUAGE_LIST_COMPLETE: (state, list) => ({ languageList: list ?? state.languageList }),
  FETCH_LANGUAGE_LABELS_START: () => ({ is_loading_language_labels: true }),
  FETCH_LANGUAGE_LABELS_COMPLETE: (state, labels) => ({
    languageLabels: labels ?? state.languageLabels,
    is_loading_language_labels: false,
  }),
  SET_APP_LANGUAGE: (_, { languageCode, languageId }) => ({ language: languageCode, languageId }),
  SET_EVENT_APP_LANGUAGE: (_, { eventLanguageId }) => ({ eventLanguageId }),
  FETCH_WELCOME_TEXT_START: () => ({}),
  FETCH_WELCOME_TEXT_COMPLETE: () => ({}),
  FETCH_WELCOME_TEXT_FAILED: () => ({}),

  SET_INTRO_TRACKING_DATA: (_, tracking) => ({ intro_tracking_data: tracking }),
  IS_HAS_NOTIFICATION_PERMISSION: (_, hasNotificationPermission) => ({ hasNotificationPermission }),
  SET_IS_TRACKING_REQUESTED: (_, isRequestedTracking) => ({ isRequestedTracking }),

  SET_APP_INTERNET_STATUS: (_, isConnected) => ({
    is_app_connected_to_internet: isConnected,
    bottomTabBarHight: tabBarHeight(isConnected),
  }),
  SET_IS_INTERNET_REACHABLE: (_, isInternetReachable) => ({
    isInternetReachable,
    bottomTabBarHight: tabBarHeight(isInternetReachable),
  }),
  IS_TRY_AGAIN_CALL: (_, isTryAgainCall) => ({ isTryAgainCall }),
  SET_CURRENT_ACTIVE_SCREEN: (_, currentActiveScreen) => ({ currentActiveScreen }),
  SET_OUTLET_FETCH_TIMEOUT: (_, outletFetchTimeOut) => ({ outletFetchTimeOut }),
  SET_DO_NOT_SHOW_BOTTOM_TAB_BAR_ACCESSORIES: (_, doNotShowBottomTabAccessories) => ({
    doNotShowBottomTabAccessories,
  }),

  FETCH_RESTAURANT_LEGALS_START: () => ({ isLoadingRestaurantLegals: true }),
  FETCH_RESTAURANT_LEGALS_COMPLETE: (_, { data, accountDeletionWarning }) => ({
    restaurantLegals: data,
    accountDeletionWarning: accountDeletionWarning ?? '',
    isLoadingRestaurantLegals: false,
  }),

  DOWNLOADING_CODE_PUSH_UPDATE: (_, { downloadingProgressInPercentage, downloadedData }) => ({
    codePushDownloadProgress: downloadingProgressInPercentage,
    codePushDownloadedData: downloadedData,
  }),
  INSTALLING_CODE_PUSH_UPDATE: (_, installingUpdate) => ({ installingUpdate }),
  LOG_LAST_CHECKED_CODEPUSH_UPDATE_TIME: (_, log) => ({ lastTimeLogWhenCheckedForUpdate: log }),
  SET_APP_CURRENT_VERSION: (_, appCurrentVersion) => ({ appCurrentVersion }),
  SET_APP_UPDATE_STATUS: () => ({}),

  SET_IS_DEVELOPER_MODE: (_, isDeveloperMode) => ({ isDeveloperMode }),
  SET_APP_DEVELOPMENT_MODE_SETTINGS: (_, { baseUrl, restaurantId }) => ({ baseUrl, restaurantId }),
};
