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

/** Finds the phone and moves the app to the outlet next to it. */
export const useFindNearestOutlet = ({ setIsLocatingNearestOutlet }: NearestOutletSearch) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const restaurantName = useAppSelector(selectRestaurantName);
  const isUpdateCartOnChangeOutlet = useAppSelector((state) => state.uiModalsState.isUpdateCartOnChangeOutlet);
  const isHere = useRef(false);
  useEffect(() => {
    isHere.current = true;
    return () => void (isHere.current = false);
  }, []);

  const finish = () => {
    dispatch(toggleOutletCitySelectionModal({ isVisible: false }));
    setIsLocatingNearestOutlet(false);
    trackIntroScreenNavigation({ screenName: 'locationScreen', isRegistrationComplete: true });
  };

  const onPressFindNearestOutlet = async () => {
    setIsLocatingNearestOutlet(true);
    const userLatLong = await dispatch(requestLocationPermissionAndGetLatLong(() => isHere.current));
    // A position can take half a minute: who has left the list by then, or picked an outlet, is not moved any more.
    if (!isHere.current) return setIsLocatingNearestOutlet(false);
    if (!userLatLong) {
      const onPressCancel = () => setIsLocatingNearestOutlet(false);
      return locationPermissionDenied({ onPressCancel, onSettingsOpened: finish });
    }

    const { outlet } = await dispatch(
      fetchOutLet({ limit: 1, isSetNearestOutlet: true, isUpdateCartOnChangeOutlet, userLatLong }),
    );
    finish();
    if (!outlet) {
      const message = label('something_is_wrong_try_again_later', 'Something went wrong. Please try again later.');
      showAppAlert({ title: restaurantName, message });
    }
  };
  return onPressFindNearestOutlet;
};
