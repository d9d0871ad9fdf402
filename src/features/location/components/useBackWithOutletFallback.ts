import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { checkLocationPermisionAndShowAddressSelectionModal } from '@/features/outlets/actions/checkLocationPermisionAndShowAddressSelectionModal';
import { backButton } from '@/platform/backButton';
import { useGoBack } from '@/shell/useGoBack';
import { useAppDispatch } from '@/store/hooks';

/**
 * If the guest goes back without choosing a place, selects the nearest outlet or asks where to deliver. Handles the
 * phone's back button, and returns a function for the back arrow.
 */
export const useBackWithOutletFallback = (isEnabled: boolean) => {
  const dispatch = useAppDispatch();
  const goBack = useGoBack();
  const isActive = useIsFocused() && isEnabled;
  useEffect(() => {
    if (!isActive) return;
    return backButton.listen(() => {
      void dispatch(checkLocationPermisionAndShowAddressSelectionModal());
      // Lets the navigator go back.
      return false;
    });
  }, [dispatch, isActive]);

  return () => {
    if (isEnabled) void dispatch(checkLocationPermisionAndShowAddressSelectionModal());
    goBack();
  };
};
