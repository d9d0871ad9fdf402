import { useEffect, useRef } from 'react';
import { trackIntroScreenNavigation } from '@/features/first-run/actions/trackIntroScreenNavigation';
import { locationPermissionDenied } from '@/features/location/actions/locationPermissionDenied';
import { requestLocationPermissionAndGetLatLong } from '@/features/location/actions/requestLocationPermissionAndGetLatLong';
import { useLabel } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { toggleOutletCitySelectionModal } from '@/store/setters/modals';
import { selectRestaurantName } from '@/store/slices/applicationState';
import { fetchOutLet } from '../actions/fetchOutLet';

export interface NearestOutletSearch {
  isLocatingNearestOutlet: boolean;
  setIsLocatingNearestOutlet: (isLocating: boolean) => void;
}

/** Returns a function that finds the phone's position and selects the nearest outlet. */
export const useFindNearestOutlet = (setIsLocatingNearestOutlet: (isLocating: boolean) => void) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const restaurantName = useAppSelector(selectRestaurantName);
  const isUpdateCartOnChangeOutlet = useAppSelector((state) => state.uiModalsState.isUpdateCartOnChangeOutlet);
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => void (isMounted.current = false);
  }, []);

  const finishSearch = () => {
    dispatch(toggleOutletCitySelectionModal({ isVisible: false }));
    setIsLocatingNearestOutlet(false);
    // In the first run, this completes the location step.
    trackIntroScreenNavigation({ screenName: 'locationScreen', isRegistrationComplete: true });
  };

  const onPressFindNearestOutlet = async () => {
    setIsLocatingNearestOutlet(true);
    const userLatLong = await dispatch(requestLocationPermissionAndGetLatLong(() => isMounted.current));
    // Finding the position can take half a minute. Don't change the outlet if the guest has left the list by then.
    if (!isMounted.current) return setIsLocatingNearestOutlet(false);
    if (!userLatLong) {
      return locationPermissionDenied({
        onPressCancel: () => setIsLocatingNearestOutlet(false),
        // Don't wait for the guest to come back from the phone's settings.
        onSettingsOpened: finishSearch,
      });
    }

    const { outlet } = await dispatch(
      fetchOutLet({ limit: 1, isSetNearestOutlet: true, isUpdateCartOnChangeOutlet, userLatLong }),
    );
    finishSearch();
    if (!outlet) {
      const message = label('something_is_wrong_try_again_later', 'Something went wrong. Please try again later.');
      showAppAlert({ title: restaurantName, message });
    }
  };
  return onPressFindNearestOutlet;
};
