import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import type { AddressPrediction } from '@/constants/records/address';
import { label } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';
import { onPressCurrentLocation } from './onPressCurrentLocation';

interface AddressSearch {
  keyword: string;
  /** Only called if the guest uses the phone's position after too many searches. */
  setIsLocatingCurrentRegion: (isLocating: boolean) => void;
  /** Locks the search field after too many searches. Nothing unlocks it until the screen closes. */
  setIsTextInputDisable: (isDisabled: boolean) => void;
}

let isRateAlertShown = false;

/** Tells the guest that they have searched too often, and offers the phone's position instead. */
const showRateAlert = (setIsLocatingCurrentRegion: AddressSearch['setIsLocatingCurrentRegion']) => {
  if (isRateAlertShown) return;
  isRateAlertShown = true;
  const onAlertClosed = () => {
    isRateAlertShown = false;
  };
  showAppAlert({
    title: label('rate_alert_title', 'Too Many Requestes'),
    message: label('rate_alert_message', 'Please Try Again After one minute'),
    noOfButtons: 2,
    // "current location" takes the place of the cancel button.
    negativeButtonTitle: label('rate_alert_button_title', 'current location'),
    onPressCancel: () => {
      onAlertClosed();
      void onPressCurrentLocation({ setIsLocatingCurrentRegion });
    },
    onPressOk: onAlertClosed,
  });
};

/** Number of the latest search. The responses to earlier ones are ignored. */
let latestSearch = 0;

/** Searches for places and lists the results. */
export const searchAddress =
  ({ keyword, setIsLocatingCurrentRegion, setIsTextInputDisable }: AddressSearch): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const search = ++latestSearch;
    dispatch(actionDispatcher('SEARCH_ADDRESS_START'));
    const { data, statusCode } = await appGetRequest<{ address?: { predictions?: AddressPrediction[] } }>(
      ApiEndpoints.search_address,
      { keyword },
      // Lets a newer search replace this one, even if the keywords differ.
      null,
    );
    if (search !== latestSearch) return;
    const predictions = data?.address?.predictions;
    if (predictions?.length) dispatch(actionDispatcher('SEARCH_ADDRESS_COMPLETE', predictions));
    else dispatch(actionDispatcher('SEARCH_ADDRESS_ERROR'));
    if (statusCode === 429) {
      setIsTextInputDisable(true);
      showRateAlert(setIsLocatingCurrentRegion);
    }
  };

/** Clears the results and ignores the response of a search that is still running. */
export const cancelSearchAddress = () => {
  latestSearch += 1;
  return actionDispatcher('SEARCH_ADDRESS_COMPLETE', []);
};
