import { askWhereToDeliver } from '@/features/location/actions/askWhereToDeliver';
import { navigationRef } from '@/shell/navigationRef';
import type { AppThunk } from '@/store/thunk';
import { finishFirstRun } from './finishFirstRun';

/**
 * Lets the guest choose an outlet if they haven't done so yet. Otherwise, opens home. Returning guests are also asked
 * where to deliver if the app has no access to the phone's position.
 */
export const continueAfterNotifications =
  (locationPermission?: string): AppThunk =>
  (dispatch, getState) => {
    const { intro_tracking_data: tracking, outletCount } = getState().applicationState;
    const canChooseOutlet = outletCount > 1;
    if (canChooseOutlet && !tracking?.locationScreen) {
      if (navigationRef.isReady()) navigationRef.navigate('outlet-selection-method-screen');
      return;
    }
    const isReturning = tracking?.registrationComplete;
    if (canChooseOutlet && isReturning && locationPermission !== 'granted') dispatch(askWhereToDeliver());
    finishFirstRun();
  };
