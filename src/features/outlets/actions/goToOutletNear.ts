import type { LatLong } from '@/constants/records/address';
import { label } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectRestaurantName } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { dropTableLink } from './dropTableLink';
import { searchOutlets } from './fetchOutLet';
import { type OutletChange, startOutletRunNear } from './outletRuns';
import { setNearestStore } from './setNearestStore';

/**
 * Selects the outlet nearest to the place that the guest has chosen. Until it is found, no outlet is selected, because
 * the old one may be in another city. If the search fails, shows an alert even if the guest has left the screen.
 */
export const goToOutletNear =
  ({ latitude, longitude }: LatLong): AppThunk<Promise<OutletChange>> =>
  async (dispatch, getState) => {
    const place = { latitude, longitude };
    // A run is one attempt to select an outlet. It is overtaken if a later one selects an outlet first.
    const run = startOutletRunNear(place);
    dispatch(dropTableLink());
    dispatch(actionDispatcher('SET_SELECTED_OUTLET', null));
    const outletList = await dispatch(searchOutlets({ limit: 1, isSetNearestOutlet: true, userLatLong: place }));
    const change = dispatch(
      setNearestStore({ outletList, isSetNearestOutlet: true, doNotUpdateSelectedOrderingMode: true, run }),
    );
    if (!change.outlet && !run.isOvertaken()) {
      showAppAlert({
        title: selectRestaurantName(getState()),
        message: label('nearest_outlet_not_found', 'We could not find the outlet nearest to you.'),
        noOfButtons: 2,
        positiveButtonTitle: label('try_agian', 'Try again'),
        onPressOk: () => {
          if (!run.isOvertaken()) void dispatch(goToOutletNear(place));
        },
      });
    }
    return change;
  };
