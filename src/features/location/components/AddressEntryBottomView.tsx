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
  const isBlocked = isNavigating || (isFetchingUserLocation && !isPressedCurrentLocationButton);
  // "NA" stands for a name that was missing when the address was saved.
  const isNameless = isUserExceededApiRateLimit || currentLocation === 'NA';
  // Only wait briefly for the address, because the guest can fill in the form without it.
  const isLoadingNames = useBriefLoading(isLoadingCurrentLocation);
  const isWaiting = isMapLoading || isUpdatingAddress || isLoadingNames;

  /** Only opens the form, which then saves the address. */
  const onSave = () => {
    onEnterDetails();
    setShowAddressView(true);
  };

  if (!userLatLong && !isWaiting) return <SelectLocationPrompt onChange={onChange} />;
  return (
    <View>
      <AddressDetailsModal
        {...{ editAddressData, isUserExceededApiRateLimit, onChange, showSaveAddressView, setShowAddressView }}
        isLoading={isMapLoading}
      />
      <TouchBlockingOverlay isLoading={isBlocked} />
      {!isNameless && <DeliveringToSummary isLoading={isMapLoading} />}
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
