import { askWhereToDeliver } from '@/features/location/actions/askWhereToDeliver';
import { navigationRef } from '@/shell/navigationRef';
import type { AppThunk } from '@/store/thunk';
import { finishFirstRun } from './finishFirstRun';

/**
 * From the question about notifications to the outlet, if that step is still open, else home. Guests who come here on a
 * later start choose where to deliver, since the phone doesn't tell.
 */
export const continueAfterNotifications =
  (locationPermission?: string): AppThunk =>
  (dispatch, getState) => {
    const { intro_tracking_data: tracking, outletCount } = getState().applicationState;
    if (!tracking?.locationScreen && outletCount > 1) {
      if (navigationRef.isReady()) navigationRef.navigate('outlet-selection-method-screen');
      return;
    }
    if (outletCount > 1 && tracking?.registrationComplete && locationPermission !== 'granted') {
      dispatch(askWhereToDeliver());
    }
    finishFirstRun();
  };
