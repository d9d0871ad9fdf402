import type { LatLong } from '@/constants/records/address';
import { label } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { actionDispatcher } from '@/store/actionDispatcher';
import { selectRestaurantName } from '@/store/slices/applicationState';
import type { AppThunk } from '@/store/thunk';
import { searchOutlets } from './fetchOutLet';
import { giveUpLink, type OutletChange, startRunFor } from './outletRuns';
import { setNearestStore } from './setNearestStore';

/**
 * Moves the app to the outlet nearest to the place that the guest has named. Until there is one no other is selected: it
 * might lie in another city. Who has chosen delivery gets it there, too. A failure is told wherever the guest is by then.
 */
export const goToOutletNear =
  ({ latitude, longitude }: LatLong): AppThunk<Promise<OutletChange>> =>
  async (dispatch, getState) => {
    const place = { latitude, longitude };
    const run = startRunFor(place);
    dispatch(giveUpLink());
    dispatch(actionDispatcher('SET_SELECTED_OUTLET', null));
    const outletList = await dispatch(searchOutlets({ limit: 1, isSetNearestOutlet: true, userLatLong: place }));
    const change = dispatch(setNearestStore({ outletList, isSetNearestOutlet: true, isModeKept: true, run }));
    if (!change.outlet && !run.isOvertaken()) {
      showAppAlert({
        title: selectRestaurantName(getState()),
        message: label('nearest_outlet_not_found', 'We could not find the outlet nearest to you.'),
        noOfButtons: 2,
        positiveButtonTitle: label('try_agian', 'Try again'),
        onPressOk: () => void (run.isOvertaken() || dispatch(goToOutletNear(place))),
      });
    }
    return change;
  };
