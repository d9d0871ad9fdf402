import { appGetRequest } from '@/api/client';
import { ApiEndpoints } from '@/api/endpoints';
import { newestRun } from '@/api/newestRun';
import type { AddressPrediction } from '@/constants/records/address';
import { label } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { actionDispatcher } from '@/store/actionDispatcher';
import type { AppThunk } from '@/store/thunk';
import { onPressCurrentLocation } from './onPressCurrentLocation';

interface AddressSearch {
  keyword: string;
  setIsLocatingCurrentRegion: (isLocating: boolean) => void;
  setIsTextInputDisable: (isDisabled: boolean) => void;
}

let isRateAlertShown = false;

const offerCurrentLocation = (setIsLocatingCurrentRegion: AddressSearch['setIsLocatingCurrentRegion']) => {
  if (isRateAlertShown) return;
  isRateAlertShown = true;
  showAppAlert({
    title: label('rate_alert_title', 'Too Many Requestes'),
    message: label('rate_alert_message', 'Please Try Again After one minute'),
    noOfButtons: 2,
    negativeButtonTitle: label('rate_alert_button_title', 'current location'),
    onPressCancel: () => {
      isRateAlertShown = false;
      void onPressCurrentLocation({ setIsLocatingCurrentRegion });
    },
    onPressOk: () => {
      isRateAlertShown = false;
    },
  });
};

const startSearch = newestRun();

/** Searches for places and lists the results. If searches overlap, only the latest one counts. */
export const searchAddress =
  ({ keyword, setIsLocatingCurrentRegion, setIsTextInputDisable }: AddressSearch): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isNewest = startSearch();
    dispatch(actionDispatcher('SEARCH_ADDRESS_START'));
    const { data, statusCode } = await appGetRequest<{ address?: { predictions?: AddressPrediction[] } }>(
      ApiEndpoints.search_address,
      { keyword },
      // Lets a newer search replace this one, whatever its keyword.
      null,
    );
    if (!isNewest()) return;
    const predictions = data?.address?.predictions;
    if (predictions?.length) dispatch(actionDispatcher('SEARCH_ADDRESS_COMPLETE', predictions));
    else dispatch(actionDispatcher('SEARCH_ADDRESS_ERROR'));
    if (statusCode === 429) {
      setIsTextInputDisable(true);
      offerCurrentLocation(setIsLocatingCurrentRegion);
    }
  };

/** Clears the results and ignores the response of a search that is still running. */
export const cancelSearchAddress = () => {
  startSearch.stop();
  return actionDispatcher('SEARCH_ADDRESS_COMPLETE', []);
};
