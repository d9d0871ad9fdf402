import { DELIVERY_MODE } from '@/constants/appConstants';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import {
  setConfirmDeliveryLocationTitle,
  setDeliveryAddress,
  setIsSetToSetDeliveryAddress,
} from '@/store/setters/location';
import { toggleAddressSelectionModal } from '@/store/setters/modals';
import { selectSelectedModeKey } from '@/store/slices/applicationState';
import { selectDeliveryAddress } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { addressLine } from '../../rules/addressLine';
import { DeliverableIcon, RemoveIcon } from '../checkoutIcons';
import { ChangeButton } from './ChangeButton';
import { PlaceBar } from './PlaceBar';

const removeSelectedDeliveryAddress = (): AppThunk => (dispatch) => {
  dispatch(setIsSetToSetDeliveryAddress(false));
  dispatch(setDeliveryAddress(null));
};

const chooseOther = (): AppThunk => (dispatch) => {
  dispatch(setIsSetToSetDeliveryAddress(true));
  dispatch(setConfirmDeliveryLocationTitle(true));
  dispatch(toggleAddressSelectionModal(true));
};

export const DeliveryAddressBar = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const mode = useAppSelector(selectSelectedModeKey);
  const address = useAppSelector(selectDeliveryAddress);
  const hasNoRider = useAppSelector((state) => state.cartState.isRiderUnavailable);
  const isInvalid = useAppSelector((state) => state.cartState.isInvalidDeliveryAddress);
  const colors = useAppSelector((state) => state.applicationState);
  if (mode !== DELIVERY_MODE || !address) return null;

  const isUndeliverable = hasNoRider || isInvalid;
  const color = isUndeliverable ? colors.locationUndeliverableColor : colors.locationDeliverableColor;
  const note = hasNoRider
    ? label('no_rider_avaible', 'No rider available')
    : isInvalid
      ? label('nonDeliveryNote', 'We do not deliver here')
      : label('deliveryNote', 'We deliver here');
  const icon = isUndeliverable ? (
    <AppTouchable
      isDimming
      hitSlop={14}
      aria-label={label('remove_address', 'Remove address')}
      onPress={() => dispatch(removeSelectedDeliveryAddress())}
    >
      <RemoveIcon />
    </AppTouchable>
  ) : (
    <DeliverableIcon />
  );

  return (
    <PlaceBar height={59} color={color} icon={icon} title={addressLine(address)} note={note}>
      <ChangeButton textColor={color} onPressChange={() => dispatch(chooseOther())} />
    </PlaceBar>
  );
};
