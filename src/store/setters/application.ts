import { DINE_IN_MODE } from '@/constants/appConstants';
import type { RecentLocation } from '@/constants/records/address';
import type { OrderingModeKey, Outlet } from '@/constants/records/outlet';
import type { Amount } from '@/constants/records/values';
import { actionDispatcher } from '../actionDispatcher';
import type { AppThunk } from '../thunk';
import { clearTypedBill } from './dineIn';
import { setDeliveryAddress } from './location';

// Connection and screens

export const setAppInternetStatus = (isConnected?: boolean | null) =>
  actionDispatcher('SET_APP_INTERNET_STATUS', isConnected);

export const setIsInternetReachable = (isReachable?: boolean | null) =>
  actionDispatcher('SET_IS_INTERNET_REACHABLE', isReachable);

export const setTryAgainFlag = (isTryAgainCall: boolean) => actionDispatcher('IS_TRY_AGAIN_CALL', isTryAgainCall);

export const setCurrentActiveScreen = (routeName: string) => actionDispatcher('SET_CURRENT_ACTIVE_SCREEN', routeName);

/** `time` is when the app went to the background, in milliseconds since 1970. */
export const setFetchOutletListTimeOut = (time: number | null) => actionDispatcher('SET_OUTLET_FETCH_TIMEOUT', time);

export const setIsCheckingForDeeplink = (isChecking: boolean) =>
  actionDispatcher('SET_CHECKING_IS_OPENED_BY_DEEPLINK', isChecking);

export const setDoNotShowBottomTabAccessories = (isHidden: boolean) =>
  actionDispatcher('SET_DO_NOT_SHOW_BOTTOM_TAB_BAR_ACCESSORIES', isHidden);

export const setDoNotShowMenuLoadingLoader = (isHidden: boolean) =>
  actionDispatcher('SET_DO_NOT_SHOW_MENU_LOADING_LOADER', isHidden);

export const setHeader = (title: string) => actionDispatcher('CHANGE_HEADER', title);

export const setLogoHeaderHeight = (height: number) => actionDispatcher('SET_LOGO_HEIGHT', height);

export const setMOVView = (view: { show: boolean; MOVvalue: Amount }) => actionDispatcher('MOV_VIEW', view);

// Permissions

export const setHasNotificationPermission = (isGranted: boolean) =>
  actionDispatcher('IS_HAS_NOTIFICATION_PERMISSION', isGranted);

export const setIsTrackingRequested = (isRequested: boolean) =>
  actionDispatcher('SET_IS_TRACKING_REQUESTED', isRequested);

// Outlet and ordering mode

export const setSelectedOutletCity = (city: string | null) => actionDispatcher('SET_SELECTED_OUTLET_CITY', city);

export const setRemaingOutletClosingDuration = (minutes: number | null) =>
  actionDispatcher('SET_OUTLET_CLOSING_TIME_AND_CURRENT_TIME_DIFFERENCE', minutes);

export const setDefaultCountryCallingCode = (callingCode: { countryCode?: string }) =>
  actionDispatcher('SET_DEFAULT_COUNTRY_CALLING_CODE', callingCode);

export const setShowOutletSelectionModalOnLaunch = (isShown: boolean) =>
  actionDispatcher('SHOW_OUTLET_SELECTION_MODAL_ON_LAUNCH', isShown);

export const setIsUserSelectedOutletAndLocationPermissionDenied = (isSelected: boolean) =>
  actionDispatcher('IS_USER_SELECTED_OUTLET_AND_LOCATION_PERMISSION_DENIED', isSelected);

/** Changes some fields of the selected outlet. Does nothing if no outlet is selected. */
export const updateOutletSettings =
  (changes: Partial<Outlet>): AppThunk =>
  (dispatch, getState) => {
    const { selectedOutLet } = getState().applicationState;
    if (selectedOutLet) dispatch(actionDispatcher('SET_SELECTED_OUTLET', { ...selectedOutLet, ...changes }));
  };

/** Also clears the bill amount that the guest has typed if the new ordering mode is only for paying bills. */
export const setSelectedDeliveryOption =
  (modeKey: OrderingModeKey): AppThunk =>
  (dispatch, getState) => {
    const { activeOrderingModesAsKeyValues: tabs } = getState().applicationState;
    if (modeKey === DINE_IN_MODE && tabs.dine_in?.isStatic) dispatch(clearTypedBill());
    dispatch(actionDispatcher('SET_SELECTED_DELIVERY_CONFIGURATION', modeKey));
  };

/**
 * Remembers a location that the guest has confirmed on the map. If they were selecting a delivery address, the location
 * becomes that address.
 */
export const setAddressToDeliveryAddressList =
  (point: RecentLocation): AppThunk =>
  (dispatch, getState) => {
    const { applicationState, locationState } = getState();
    const points = [{ ...point }, ...applicationState.deliveryAddressList];
    if (locationState.isSetToDeliveryAddress) dispatch(setDeliveryAddress(point));
    dispatch(actionDispatcher('SET_SELECTED_ADDRESS_TO_DELIVERY_ADDRESS_LIST', points));
  };

// Updates and developer mode

export const setAppCurrentVersionToLocal = (version: string) => actionDispatcher('SET_APP_CURRENT_VERSION', version);

export const setAppUpdateStatus = (status: unknown) => actionDispatcher('SET_APP_UPDATE_STATUS', status);

export const installingCodePushUpdate = (isInstalling: boolean) =>
  actionDispatcher('INSTALLING_CODE_PUSH_UPDATE', isInstalling);

/** `timeLog` is when the app last checked, in milliseconds since 1970. */
export const logLastTimeWhenCheckedForCodePushUpdate = (log: { timeLog: number }) =>
  actionDispatcher('LOG_LAST_CHECKED_CODEPUSH_UPDATE_TIME', log);

export const downloadingCodePushUpdate = ({
  totalBytes,
  receivedBytes,
}: {
  totalBytes: number;
  receivedBytes: number;
}) =>
  actionDispatcher(
    'DOWNLOADING_CODE_PUSH_UPDATE',
    totalBytes && receivedBytes
      ? {
          downloadingProgressInPercentage: Math.trunc((receivedBytes * 100) / totalBytes),
          downloadedData: { totalBytes, receivedBytes },
        }
      : { downloadingProgressInPercentage: 0, downloadedData: 0 },
  );

/** Toggles developer mode. */
export const setIsDeveloperModeEnabled = (): AppThunk => (dispatch, getState) => {
  dispatch(actionDispatcher('SET_IS_DEVELOPER_MODE', !getState().applicationState.isDeveloperMode));
};
