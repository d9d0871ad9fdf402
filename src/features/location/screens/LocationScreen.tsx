import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RouteParams } from '@/shell/routes';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { ScreenFrame } from '@/ui/layout/ScreenFrame';
import { appColors } from '@/ui/tokens/colors';
import { dimensions, getBottomUniversalPadding } from '@/ui/tokens/dimensions';
import { restoreLocation, setAsideLocation } from '../actions/guestLocation';
import { AddressEntryBottomView } from '../components/AddressEntryBottomView';
import { ConfirmLocationPanel } from '../components/ConfirmLocationPanel';
import { LocationMapView } from '../components/LocationMapView';
import { ProceedPanel } from '../components/ProceedPanel';
import { SearchDeliveryAddressModal } from '../components/SearchDeliveryAddressModal';
import { useBackWithOutletFallback } from '../components/useBackWithOutletFallback';
import { UseCurrentLocationButton } from '../components/UseCurrentLocationButton';
import { useIsNavigating } from '../components/useIsNavigating';
import { useLocationMap } from '../components/useLocationMap';
import type { LocationParams } from '../rules/isAnimateToCurrentLocation';

/**
 * Remembers the address that is being edited. If the guest selects the phone's position in the search, this screen gets
 * new params without the address.
 */
const useEditedAddress = ({ viewType, editAddressData }: LocationParams) => {
  const [lastAddress, setLastAddress] = useState(editAddressData);
  if (editAddressData && editAddressData !== lastAddress) setLastAddress(editAddressData);
  return viewType === 'editAddressView' ? lastAddress : editAddressData;
};

/**
 * If the map was only opened to add or edit an address, restores the guest's location when the screen closes, because
 * moving the map changes that location.
 */
const useRestoreLocation = (isForAddress: boolean) => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (!isForAddress) return;
    dispatch(setAsideLocation());
    return () => void dispatch(restoreLocation());
  }, [dispatch, isForAddress]);
};

/**
 * Lets guests choose on a map where they are ("deliveryAddressView", "confirmLocation"), or where one of their
 * addresses is (all other views). The panel below the map depends on `viewType`.
 */
export const LocationScreen = () => {
  const { params = {} } = useRoute<RouteProp<RouteParams, 'location-screen'>>();
  const { viewType } = params;
  const editAddressData = useEditedAddress(params);
  const isUserExceededApiRateLimit = useAppSelector((state) => state.locationState.isUserExceededApiRateLimit);
  const isReachable = useAppSelector((state) => state.applicationState.isInternetReachable);
  const isNavigating = useIsNavigating();
  const map = useLocationMap(params, isNavigating);
  const [mapBottomPadding, setMapBottomPadding] = useState(0);
  const [isSearchOpen, setIsSearchOpen] = useState(false);
  useBackWithOutletFallback(viewType === 'deliveryAddressView');
  useRestoreLocation(viewType !== 'deliveryAddressView' && viewType !== 'confirmLocation');

  const { isFetchingUserLocation, isPressedCurrentLocationButton } = map;
  const onChange = () => {
    map.keepPlace();
    setIsSearchOpen(true);
  };
  const panelProps = { isFetchingUserLocation, isNavigating, isUserExceededApiRateLimit, onChange };

  const renderMapBottomView = () => {
    if (viewType === 'deliveryAddressView') return <ProceedPanel {...panelProps} isMapMoving={map.isMapMoving} />;
    if (viewType === 'confirmLocation')
      return <ConfirmLocationPanel isWaiting={isFetchingUserLocation || isNavigating} />;
    return (
      <AddressEntryBottomView
        // Starts a new form for another address.
        key={editAddressData?.customer_address_id}
        {...panelProps}
        isPressedCurrentLocationButton={isPressedCurrentLocationButton}
        editAddressData={editAddressData}
        onEnterDetails={map.keepPlace}
      />
    );
  };

  return (
    <ScreenFrame isScrolling={false} edges={['bottom']} contentStyle={styles.screen}>
      <LocationMapView
        isFollowingPhone={map.isFollowingPhone}
        isLoading={isFetchingUserLocation && !isPressedCurrentLocationButton}
        mapBottomPadding={mapBottomPadding}
        mapEvents={map.mapEvents}
        onChange={onChange}
      />
      <View style={styles.bottom}>
        {!map.isFollowingPhone && <UseCurrentLocationButton onPress={map.animateToUserLocation} />}
        <View
          style={[styles.panel, !isReachable && styles.aboveNotice]}
          onLayout={({ nativeEvent }) => setMapBottomPadding(nativeEvent.layout.height)}
        >
          {renderMapBottomView()}
        </View>
      </View>
      <SearchDeliveryAddressModal isVisible={isSearchOpen} onClose={() => setIsSearchOpen(false)} />
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  screen: { justifyContent: 'flex-end' },
  bottom: { pointerEvents: 'box-none' },
  panel: {
    paddingTop: 15,
    paddingHorizontal: 15,
    paddingBottom: getBottomUniversalPadding,
    borderTopLeftRadius: 14,
    borderTopRightRadius: 14,
    backgroundColor: appColors.cfff,
    boxShadow: '0 -3px 10px rgba(0, 0, 0, 0.12)',
  },
  // Leaves room for the offline notice, which covers the bottom of the screen.
  aboveNotice: { paddingBottom: getBottomUniversalPadding + dimensions.fullWidth * 0.169 },
});
