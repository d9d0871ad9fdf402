import type { Outlet } from '@/constants/records/outlet';
import { setOutletForDineInTableBookingRequest } from '@/store/setters/dineIn';
import { toggleOutletCitySelectionModal, toggleOutletSelectionModal } from '@/store/setters/modals';
import { selectMenu, selectOutletId } from '@/store/slices/applicationState';
import { selectHasLocationPermission } from '@/store/slices/locationState';
import { selectModals } from '@/store/slices/uiModalsState';
import type { AppThunk } from '@/store/thunk';
import { setSelectedOutLet } from './setSelectedOutLet';

/**
 * Called when the guest presses an outlet in a list. Selects it for the app, or for a table booking if the list was
 * opened from one. Returns true if the app is now loading the outlet.
 */
export const pickOutlet =
  (outlet: Outlet, { skipIfSelected = false } = {}): AppThunk<boolean> =>
  (dispatch, getState) => {
    // Read these flags first, because closing the lists resets them.
    const {
      isOutletSelectionForTableBookingRequest: isForBooking,
      isSelectOutletFromAddressScreen,
      isUpdateCartOnChangeOutlet,
    } = selectModals(getState());
    dispatch(toggleOutletSelectionModal({ isVisible: false }));
    dispatch(toggleOutletCitySelectionModal({ isVisible: false }));

    if (isForBooking) {
      dispatch(setOutletForDineInTableBookingRequest(outlet));
      return false;
    }
    if (skipIfSelected && selectOutletId(getState()) === outlet.outlet_id) {
      const hasMenu = Boolean(selectMenu(getState()));
      // Without the location permission, the app can only guess the nearest outlet. Selecting it confirms the guess.
      const isGuess = !selectHasLocationPermission(getState());
      if (hasMenu && !isGuess) return false;
    }
    void dispatch(setSelectedOutLet({ outlet, isSelectOutletFromAddressScreen, isUpdateCartOnChangeOutlet }));
    return true;
  };
