import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { checkLocationPermisionAndShowAddressSelectionModal } from '@/features/outlets/actions/checkLocationPermisionAndShowAddressSelectionModal';
import { backButton } from '@/platform/backButton';
import { useAppDispatch } from '@/store/hooks';

/** Who leaves the screen by the phone's back button without a place gets the nearest outlet, or is asked once more. */
export const useAskForPlaceOnBack = (isWanted: boolean) => {
  const dispatch = useAppDispatch();
  const isActive = useIsFocused() && isWanted;
  useEffect(() => {
    if (!isActive) return;
    return backButton.listen(() => {
      void dispatch(checkLocationPermisionAndShowAddressSelectionModal());
      return false;
    });
  }, [dispatch, isActive]);
};
