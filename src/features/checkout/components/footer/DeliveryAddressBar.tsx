import { ActivityIndicator, StyleSheet } from 'react-native';
import { DELIVERY_MODE } from '@/constants/appConstants';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import {
  clearDeliveryAddress,
  setConfirmDeliveryLocationTitle,
  setIsSetToSetDeliveryAddress,
} from '@/store/setters/location';
import { toggleAddressSelectionModal } from '@/store/setters/modals';
import { selectModeKeyToOrderIn } from '@/store/slices/applicationState';
import { selectDeliveryAddress } from '@/store/slices/locationState';
import { selectBusyKey } from '@/store/slices/uiModalsState';
import type { RootState } from '@/store/state';
import type { AppThunk } from '@/store/thunk';
import { DeliverableIcon, RemoveIcon } from '@/ui/icons/billIcons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { appColors } from '@/ui/tokens/colors';
import { addressLine } from '../../rules/addressLine';
import { ChangeButton } from './ChangeButton';
import { PlaceBar } from './PlaceBar';

/** Opens the address list. The address that the guest picks there becomes the delivery address. */
const chooseOtherAddress = (): AppThunk => (dispatch) => {
  dispatch(setIsSetToSetDeliveryAddress(true));
  dispatch(setConfirmDeliveryLocationTitle(true));
  dispatch(toggleAddressSelectionModal(true));
};

const selectDeliverability = (state: RootState) => {
  const { isRiderUnavailable, isInvalidDeliveryAddress } = state.cartState;
  if (!isRiderUnavailable && !isInvalidDeliveryAddress) return 'good';
  // Until the new address has been checked, the result is for the previous one.
  if (selectBusyKey(state) === 'update-delivery-address') return 'unknown';
  return isRiderUnavailable ? 'no rider' : 'too far';
};

export const DeliveryAddressBar = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const mode = useAppSelector(selectModeKeyToOrderIn);
  const address = useAppSelector(selectDeliveryAddress);
  const deliverability = useAppSelector(selectDeliverability);
  const deliverable = useAppSelector((state) => state.applicationState.locationDeliverableColor);
  const undeliverable = useAppSelector((state) => state.applicationState.locationUndeliverableColor);
  if (mode !== DELIVERY_MODE || !address) return null;

  const removal = (
    <AppTouchable
      isDimming
      hitSlop={14}
      aria-label={label('remove_address', 'Remove address')}
      onPress={() => dispatch(clearDeliveryAddress())}
    >
      <RemoveIcon />
    </AppTouchable>
  );
  const { color, icon, note } = {
    good: { color: deliverable, icon: <DeliverableIcon />, note: label('deliveryNote', 'We deliver here') },
    unknown: {
      color: appColors.cgray,
      icon: <ActivityIndicator size="small" color={appColors.cfff} style={styles.checking} />,
      note: label('checking_address', 'Checking the address…'),
    },
    'no rider': { color: undeliverable, icon: removal, note: label('no_rider_avaible', 'No rider available') },
    'too far': { color: undeliverable, icon: removal, note: label('nonDeliveryNote', 'We do not deliver here') },
  }[deliverability];

  return (
    <PlaceBar height={59} color={color} icon={icon} title={addressLine(address)} note={note}>
      <ChangeButton textColor={color} onPressChange={() => dispatch(chooseOtherAddress())} />
    </PlaceBar>
  );
};

const styles = StyleSheet.create({ checking: { width: 16, height: 16 } });
