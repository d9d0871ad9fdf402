import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useLabel } from '@/shell/label';
import { NotLoaded } from '@/shell/NotLoaded';
import { useLoad } from '@/shell/useLoad';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setIsSelectOutletFromAddressSelectionModal, toggleOutletCitySelectionModal } from '@/store/setters/modals';
import { selectBrandColor } from '@/store/slices/applicationState';
import { selectSavedAddresses } from '@/store/slices/locationState';
import type { AppThunk } from '@/store/thunk';
import { AddSvg, ForwardArrowSvg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { BottomSheet } from '@/ui/layout/BottomSheet';
import type { ModalProps } from '@/ui/layout/modalProps';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { fetchSavedAddressList } from '../actions/fetchSavedAddressList';
import { openNewAddress } from '../actions/openNewAddress';
import { AddressSelectionItem } from '../components/AddressSelectionItem';
import { BackArrowHeader } from '../components/BackArrowHeader';
import { SavedAddressesSkeleton } from '../components/locationSkeletons';

/**
 * Opens the list of outlets if the guest wants to change the outlet instead. No button in this sheet sets
 * `isSelectOutletFromAddressScreen` yet.
 */
const showOutletsIfWanted = (): AppThunk => (dispatch, getState) => {
  if (!getState().uiModalsState.isSelectOutletFromAddressScreen) return;
  dispatch(toggleOutletCitySelectionModal({ isVisible: true, isShowOutletSelectionView: true, isUpdateCart: true }));
};

const AddAddressRow = ({ onClose }: Pick<ModalProps, 'onClose'>) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const onPress = () => {
    onClose();
    void dispatch(openNewAddress({ isForCart: true }));
  };
  return (
    <AppTouchable isDimming hitSlop={0} onPress={onPress} style={styles.add}>
      <AddSvg fill={brandColor} />
      <AppText size={16} color={brandColor} style={styles.addText}>
        {label('addaddress', 'Add address')}
      </AppText>
      <ForwardArrowSvg fill={appColors.c707070} />
    </AppTouchable>
  );
};

/** Lets the guest choose a saved address for the cart, or add a new one. */
export const AddressSelectionModal = ({ isVisible, onClose }: ModalProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const addresses = useAppSelector(selectSavedAddresses);
  const loadAddresses = async () => {
    // Wait until the sheet opens.
    if (!isVisible) return true;
    return dispatch(fetchSavedAddressList());
  };
  const { isLoading, isLost, tryAgain } = useLoad(loadAddresses, String(isVisible));
  const title = label('select_delivery_address', 'SELECT DELIVERY ADDRESS');

  useEffect(() => {
    // Resets `isSelectOutletFromAddressScreen`, which the cart sets when it opens the list of outlets itself.
    if (isVisible) dispatch(setIsSelectOutletFromAddressSelectionModal(false));
  }, [dispatch, isVisible]);

  return (
    <BottomSheet
      isVisible={isVisible}
      onClose={onClose}
      onHidden={() => dispatch(showOutletsIfWanted())}
      label={title}
      height="90%"
      showMs={400}
      hideMs={400}
      style={styles.sheet}
      header={<BackArrowHeader title={title} onBack={onClose} />}
      contentStyle={styles.content}
    >
      <AddAddressRow onClose={onClose} />
      {isLoading && addresses.length === 0 && <SavedAddressesSkeleton />}
      {isLost && <NotLoaded onTryAgain={tryAgain} />}
      {addresses.length > 0 && (
        <>
          <AppText role="heading" aria-level={2} size={16} type="engsemibold" style={styles.heading}>
            {label('saved_address', 'Saved Address')}
          </AppText>
          {addresses.map((address, index) => (
            <AddressSelectionItem key={index} item={address} />
          ))}
        </>
      )}
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  sheet: { backgroundColor: appColors.cFCFAF6 },
  content: { gap: 10, paddingHorizontal: 16, paddingBottom: 16 },
  add: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 50,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: appColors.e2ddd,
    borderRadius: 8,
    borderCurve: 'continuous',
    backgroundColor: appColors.cfff,
  },
  addText: { flex: 1 },
  heading: { marginTop: 14 },
});
