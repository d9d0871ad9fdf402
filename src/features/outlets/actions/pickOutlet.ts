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
  (outlet: Outlet, { isKeptWhenSelected = false } = {}): AppThunk<boolean> =>
  (dispatch, getState) => {
    const {
      isOutletSelectionForTableBookingRequest: isForBooking,
      isSelectOutletFromAddressScreen,
      isUpdateCartOnChangeOutlet,
    } = selectModals(getState());
    // This also resets the flag of the booking, so that the next pick is for the app again.
    dispatch(toggleOutletSelectionModal({ isVisible: false }));
    dispatch(toggleOutletCitySelectionModal({ isVisible: false }));

    if (isForBooking) {
      dispatch(setOutletForDineInTableBookingRequest(outlet));
      return false;
    }
    const isSelected = selectOutletId(getState()) === outlet.outlet_id;
    const canBeKept = selectMenu(getState()) && selectHasLocationPermission(getState());
    if (isKeptWhenSelected && isSelected && canBeKept) return false;

    void dispatch(setSelectedOutLet({ outlet, isSelectOutletFromAddressScreen, isUpdateCartOnChangeOutlet }));
    return true;
  };
