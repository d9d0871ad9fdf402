import { DELIVERY_MODE } from '@/constants/appConstants';
import { useLabel } from '@/shell/label';
import { navigationRef } from '@/shell/navigationRef';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setConfirmDeliveryLocationTitle, setIsSetToSetDeliveryAddress } from '@/store/setters/location';
import { setLoginNextScreen, toggleAddressSelectionModal } from '@/store/setters/modals';
import { selectModeKeyToOrderIn } from '@/store/slices/applicationState';
import { selectDeliveryAddress, selectMayHaveAddresses } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { PlaceIcon } from '@/ui/icons/billIcons';
import { AddSvg } from '@/ui/icons/icons';
import { FooterButton } from '@/ui/shapes/FooterButton';
import { appColors } from '@/ui/tokens/colors';

/** The address that the guest then picks or adds becomes the delivery address. */
const onPressSelectAddress = (): AppThunk => (dispatch, getState) => {
  const { hasLocationPermission, hasLocationServiceOff } = getState().locationState;
  dispatch(setConfirmDeliveryLocationTitle(true));
  dispatch(setIsSetToSetDeliveryAddress(true));
  if (selectMayHaveAddresses(getState())) {
    dispatch(setLoginNextScreen('cart-detail'));
    dispatch(toggleAddressSelectionModal(true));
  } else {
    const animateToCurrentLocation = Boolean(hasLocationPermission && !hasLocationServiceOff);
    navigationRef.navigate('location-screen', { viewType: 'addAddressView', animateToCurrentLocation });
  }
};

export const SelectLocationButton = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const mode = useAppSelector(selectModeKeyToOrderIn);
  const address = useAppSelector(selectDeliveryAddress);
  const hasAddresses = useAppSelector(selectMayHaveAddresses);
  const color = useAppSelector((state) => state.applicationState.locationSelectorColor);
  if (mode !== DELIVERY_MODE || address) return null;
  return (
    <FooterButton
      title={hasAddresses ? label('select_location', 'Select location') : label('add_address', 'Add address')}
      size={18}
      color={color}
      left={hasAddresses ? <PlaceIcon /> : <AddSvg fill={appColors.cfff} width={16} height={16} />}
      onPress={() => dispatch(onPressSelectAddress())}
    />
  );
};
