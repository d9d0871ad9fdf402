import type { Outlet } from '@/constants/records/outlet';
import { refreshMenuForHours } from '@/features/menu/actions/refreshMenuForHours';
import { selectSelectedModeKey, selectSelectedOutlet } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { keepKnownService } from '../rules/keepKnownService';
import { applyOutletSettings } from './applyOutletSettings';
import { updateDataOnTabChange } from './updateDataOnTabChange';

/** Its distance is only known with a position, which nobody sends along with the cart. */
const keepAddress = ({ outlet_address: told }: Outlet, held: Outlet | null) =>
  told ? { ...told, distance: told.distance ?? held?.outlet_address?.distance } : held?.outlet_address;

/**
 * Takes over what comes with the cart about the selected outlet: hours, charges and modes may have changed since it was
 * chosen. The ordering mode stays, unless the outlet has just given it up.
 */
export const applyOutletChanges =
  (told: Outlet): AppThunk =>
  (dispatch, getState) => {
    const held = selectSelectedOutlet(getState());
    if (told.outlet_id !== held?.outlet_id) return;
    const outlet = { ...keepKnownService(told, held), outlet_address: keepAddress(told, held) };
    const isOtherMode = dispatch(applyOutletSettings({ outlet }));
    const newRestaurantOrderingMode = selectSelectedModeKey(getState());
    void dispatch(isOtherMode ? updateDataOnTabChange({ newRestaurantOrderingMode }) : refreshMenuForHours());
  };
