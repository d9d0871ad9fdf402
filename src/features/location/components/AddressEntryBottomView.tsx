import { useState } from 'react';
import { View } from 'react-native';
import type { SavedAddress } from '@/constants/records/address';
import { useLabel } from '@/shell/label';
import { useBriefLoading } from '@/shell/useBriefLoading';
import { useAppSelector } from '@/store/hooks';
import { AppButton } from '@/ui/shapes/AppButton';
import { AddressDetailsModal } from './AddressDetailsModal';
import { DeliveringToSummary } from './DeliveringToSummary';
import { ProceedButtonSkeleton } from './locationSkeletons';
import { SelectLocationPrompt } from './SelectLocationPrompt';
import { TouchBlockingOverlay } from './TouchBlockingOverlay';

interface AddressEntryBottomViewProps {
  editAddressData?: SavedAddress;
  isFetchingUserLocation: boolean;
  isPressedCurrentLocationButton: boolean;
  isNavigating: boolean;
  isUserExceededApiRateLimit: boolean;
  /** Opens the search. */
  onChange: () => void;
  /** Called before the address form opens, so that the map keeps the guest's location. */
  onEnterDetails: () => void;
}

/** The panel below the map that opens the form for a new address or an edited one. */
export const AddressEntryBottomView = ({
  editAddressData,
  isFetchingUserLocation,
  isPressedCurrentLocationButton,
  isNavigating,
  isUserExceededApiRateLimit,
  onChange,
  onEnterDetails,
}: AddressEntryBottomViewProps) => {
  const label = useLabel();
  const { userLatLong, currentLocation, isUpdatingAddress, isLoadingCurrentLocation } = useAppSelector(
    (state) => state.locationState,
  );
  const [showSaveAddressView, setShowAddressView] = useState(false);

  const isMapLoading = isFetchingUserLocation || isNavigating;
  // Only wait briefly, because the guest can fill in the form without the address.
  const isLoadingAddress = useBriefLoading(isLoadingCurrentLocation);
  const isWaiting = isMapLoading || isLoadingAddress || isUpdatingAddress;
  // There is no address if the server refuses to look it up, or if it was missing when the guest saved this location.
  const isAddressShown = !isUserExceededApiRateLimit && currentLocation !== 'NA';

  /** Only opens the form, which then saves the address. */
  const onSave = () => {
    onEnterDetails();
    setShowAddressView(true);
  };

  if (!userLatLong && !isWaiting) return <SelectLocationPrompt onChange={onChange} />;
  return (
    <View>
      <AddressDetailsModal
        showSaveAddressView={showSaveAddressView}
        setShowAddressView={setShowAddressView}
        editAddressData={editAddressData}
        isMapLoading={isMapLoading}
        isUserExceededApiRateLimit={isUserExceededApiRateLimit}
        onChange={onChange}
      />
      <TouchBlockingOverlay isLoading={isNavigating || (isFetchingUserLocation && !isPressedCurrentLocationButton)} />
      {isAddressShown && <DeliveringToSummary isLoading={isMapLoading} />}
      {isWaiting ? (
        <ProceedButtonSkeleton />
      ) : (
        <AppButton
          title={
            editAddressData ? label('edit_and_proceed') : label('add_more_address_details', 'Add more address details')
          }
          onPress={onSave}
        />
      )}
    </View>
  );
};
