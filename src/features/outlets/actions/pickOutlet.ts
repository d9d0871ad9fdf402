import type { Outlet } from '@/constants/records/outlet';
import { setOutletForDineInTableBookingRequest } from '@/store/setters/dineIn';
import { toggleOutletCitySelectionModal, toggleOutletSelectionModal } from '@/store/setters/modals';
import { selectMenu, selectOutletId } from '@/store/slices/applicationState';
import { selectHasLocationPermission } from '@/store/slices/locationState';
import { selectModals } from '@/store/slices/uiModalsState';
import type { AppThunk } from '@/store/thunk';
import { setSelectedOutLet } from './setSelectedOutLet';

/**
 * What a press on a listed outlet does: it becomes the app's own, or that of the table booking that asked for one.
 * Closes the list and tells whether the app moves to the outlet; the move goes on by itself.
 */
export const pickOutlet =
  (outlet: Outlet, { isKeptWhenSelected = false } = {}): AppThunk<boolean> =>
  (dispatch, getState) => {
    const {
      isOutletSelectionForTableBookingRequest: isForBooking,
      isSelectOutletFromAddressScreen,
      isUpdateCartOnChangeOutlet,
    } = selectModals(getState());
    // Ends the booking's turn as well: the next pick is the app's own again.
    dispatch(toggleOutletSelectionModal({ isVisible: false }));
    dispatch(toggleOutletCitySelectionModal({ isVisible: false }));

    if (isForBooking) {
      dispatch(setOutletForDineInTableBookingRequest(outlet));
      return false;
    }
    const isSelected = selectOutletId(getState()) === outlet.outlet_id;
    const isLoaded = isSelected && selectMenu(getState()) && selectHasLocationPermission(getState());
    if (isKeptWhenSelected && isLoaded) return false;

    void dispatch(setSelectedOutLet({ outlet, isSelectOutletFromAddressScreen, isUpdateCartOnChangeOutlet }));
    return true;
  };
