import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { checkLocationPermisionAndShowAddressSelectionModal } from '@/features/outlets/actions/checkLocationPermisionAndShowAddressSelectionModal';
import { backButton } from '@/platform/backButton';
import { useAppDispatch } from '@/store/hooks';
import { useGoBack } from '@/shell/useGoBack';

/**
 * Who leaves the screen without a place gets the nearest outlet, or is asked once more. That goes for the phone's back
 * button and for an arrow that calls the returned function.
 */
export const useLeaveWithoutPlace = (isWanted: boolean) => {
  const dispatch = useAppDispatch();
  const goBack = useGoBack();
  const isActive = useIsFocused() && isWanted;
  useEffect(() => {
    if (!isActive) return;
    return backButton.listen(() => {
      void dispatch(checkLocationPermisionAndShowAddressSelectionModal());
      return false;
    });
  }, [dispatch, isActive]);

  return () => {
    if (isWanted) void dispatch(checkLocationPermisionAndShowAddressSelectionModal());
    goBack();
  };
};
