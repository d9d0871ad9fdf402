import type { Outlet } from '@/constants/records/outlet';
import { refreshMenuForHours } from '@/features/menu/actions/refreshMenuForHours';
import { selectSelectedModeKey, selectSelectedOutlet } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { mergeOutletUpdate } from '../rules/mergeOutletUpdate';
import { applyOutletSettings } from './applyOutletSettings';
import { updateDataOnTabChange } from './updateDataOnTabChange';

/** Keeps the known distance if the update has none, because the server only sends it for requests with a position. */
const mergeAddress = ({ outlet_address: address }: Outlet, selected: Outlet | null) =>
  address ? { ...address, distance: address.distance ?? selected?.outlet_address?.distance } : selected?.outlet_address;

/**
 * Applies new data of the selected outlet, because its hours, charges or modes may have changed since it was selected.
 * The guest's ordering mode only changes if the outlet no longer offers it.
 */
export const applyOutletChanges =
  (update: Outlet): AppThunk =>
  (dispatch, getState) => {
    const selected = selectSelectedOutlet(getState());
    if (update.outlet_id !== selected?.outlet_id) return;
    const outlet = { ...mergeOutletUpdate(update, selected), outlet_address: mergeAddress(update, selected) };
    const isOtherMode = dispatch(applyOutletSettings({ outlet }));
    if (isOtherMode) {
      void dispatch(updateDataOnTabChange({ newRestaurantOrderingMode: selectSelectedModeKey(getState()) }));
    } else void dispatch(refreshMenuForHours());
  };
