import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import type { SavedAddress } from '@/constants/records/address';
import { useLabel } from '@/shell/label';
import { NotLoaded } from '@/shell/NotLoaded';
import { useBriefLoading } from '@/shell/useBriefLoading';
import { useGoBack } from '@/shell/useGoBack';
import { showAppAlert } from '@/shell/showAppAlert';
import { useLoad } from '@/shell/useLoad';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor, selectRestaurantName } from '@/store/slices/applicationState';
import { selectSavedAddresses } from '@/store/slices/locationState';
import { Plus } from '@/ui/icons/icons';
import { selectIsLoggedIn } from '@/store/slices/userState';
import { NoAddresses } from '@/ui/illustrations/illustrations';
import { EmptyStateView } from '@/ui/items/EmptyStateView';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { DrawerScreensHeader } from '@/ui/layout/DrawerScreensHeader';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { AppText } from '@/ui/text/AppText';
import { dimensions } from '@/ui/tokens/dimensions';
import { deleteAddress } from '../actions/deleteAddress';
import { fetchSavedAddressList } from '../actions/fetchSavedAddressList';
import { openNewAddress } from '../actions/openNewAddress';
import { setAsideLocation } from '../actions/guestLocation';
import { setLocationData } from '../actions/setLocationData';
import { SavedAddressesSkeleton } from '../components/locationSkeletons';
import { ManageAddressesLoader } from '../components/ManageAddressesLoader';
import { SavedAddressItem } from '../components/SavedAddressItem';

const NoSavedAddress = () => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <EmptyStateView
      icon={<NoAddresses color={brandColor} width={dimensions.fullHeight * 0.14} />}
      title={label('no_address_saved')}
      description={label('no_address_saved_desc')}
    />
  );
};

const AddButton = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const [isOpening, setIsOpening] = useState(false);
  const onPress = async () => {
    setIsOpening(true);
    await dispatch(openNewAddress({ isForCart: false }));
    setIsOpening(false);
  };
  return (
    <AppTouchable isDimming hitSlop={0} isBusy={isOpening} onPress={onPress} style={styles.add}>
      {isOpening ? <ActivityIndicator size={18} color={brandColor} /> : <Plus fill={brandColor} />}
      <AppText size={16} color={brandColor} numberOfLines={1} adjustsFontSizeToFit style={styles.addText}>
        {label('add_new_add')}
      </AppText>
    </AppTouchable>
  );
};

/** Lets guests add, edit and delete saved addresses. */
export const ManageAddress = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const goBack = useGoBack();
  const label = useLabel();
  const restaurantName = useAppSelector(selectRestaurantName);
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const savedAddresses = useAppSelector(selectSavedAddresses);
  const addresses = isLoggedIn ? savedAddresses : [];
  const isUpdatingAddress = useAppSelector((state) => state.locationState.isUpdatingAddress);
  const { isLoading, isLost, tryAgain } = useLoad(() => dispatch(fetchSavedAddressList()));
  // Only wait briefly, because guests can add an address before the others have loaded.
  const isWaiting = useBriefLoading(isLoading);
  // If loading fails, the addresses can still arrive in another way, for example after the guest has saved one.
  const [addressesOnMount] = useState(savedAddresses);
  const isMissing = isLost && addressesOnMount === savedAddresses;

  const onEdit = (address: SavedAddress) => {
    dispatch(setAsideLocation());
    dispatch(setLocationData(address));
    navigation.navigate('location-screen', { viewType: 'editAddressView', editAddressData: address });
  };
  const remove = async ({ customer_address_id }: SavedAddress) => {
    const result = await dispatch(deleteAddress(customer_address_id));
    if (!result.isDone) showAppAlert({ title: restaurantName, message: result.message });
  };
  const onDelete = (address: SavedAddress) =>
    showAppAlert({
      title: label('address_delete', 'address'),
      message: label('want_to_delete_address', 'Are you sure you want to delete the address?'),
      noOfButtons: 2,
      // Don't delete anything while an address is being saved, because it may be this one.
      onPressOk: () => {
        if (!isUpdatingAddress) void remove(address);
      },
    });

  const renderNote = () => {
    if (isMissing) return <NotLoaded onTryAgain={tryAgain} />;
    if (addresses.length > 0) return null;
    return isLoading ? <SavedAddressesSkeleton /> : <NoSavedAddress />;
  };

  return (
    <ScreenFrame
      header={<DrawerScreensHeader title={label('manage_address')} onBack={goBack} />}
      contentStyle={!isWaiting && styles.content}
    >
      {isWaiting ? (
        <ManageAddressesLoader />
      ) : (
        <>
          <AddButton />
          {renderNote()}
          {addresses.map((address) => (
            <SavedAddressItem key={address.customer_address_id} item={address} onEdit={onEdit} onDelete={onDelete} />
          ))}
        </>
      )}
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  content: { gap: 12, padding: 15 },
  add: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  addText: { flex: 1 },
});
