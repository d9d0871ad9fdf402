import { trackIntroScreenNavigation } from '@/features/first-run/actions/trackIntroScreenNavigation';
import { fetchOutLet } from '@/features/outlets/actions/fetchOutLet';
import { useLabel } from '@/shell/label';
import { resetNavigationStack } from '@/shell/navigationRef';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setAddressToDeliveryAddressList } from '@/store/setters/application';
import { setDeliveryAddress, setIsSetToSetDeliveryAddress } from '@/store/setters/location';
import { AppButton } from '@/ui/shapes/AppButton';
import { DeliveringToSummary } from './DeliveringToSummary';
import { ProceedButtonSkeleton } from './locationSkeletons';
import { PlaceWanted } from './PlaceWanted';
import { useMapPoint } from './useMapPoint';

interface ProceedPanelProps {
  isFetchingUserLocation: boolean;
  isNavigating: boolean;
  isUserExceededApiRateLimit: boolean;
  onChange: () => void;
}

/** Takes the guest's point as the place to deliver to, and its nearest outlet with it. */
export const ProceedPanel = ({ isUserExceededApiRateLimit, onChange, ...waits }: ProceedPanelProps) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const mapPoint = useMapPoint();
  const location = useAppSelector((state) => state.locationState);
  const { userLatLong, region = '', currentLocation = '', isFetchingLocationInfoError } = location;
  const isOpening = waits.isFetchingUserLocation || waits.isNavigating;
  const isWaiting = isOpening || location.isLoadingCurrentLocation;
  const canProceed = isUserExceededApiRateLimit || (!isWaiting && (region || isFetchingLocationInfoError));

  const onPressProceed = () => {
    dispatch(setIsSetToSetDeliveryAddress(false));
    dispatch(setDeliveryAddress());
    trackIntroScreenNavigation({ screenName: 'locationScreen', isRegistrationComplete: true });
    requestAnimationFrame(() => resetNavigationStack({ screenName: 'home' }));
    if (!mapPoint) return;
    const place = { region, location_name: currentLocation, tag: 'userLocation' } as const;
    dispatch(setAddressToDeliveryAddressList({ ...mapPoint, ...place }));
    void dispatch(fetchOutLet({ limit: 1, isSetNearestOutlet: true, userLatLong: mapPoint }));
  };

  if (!canProceed && !isWaiting && !userLatLong) return <PlaceWanted onChange={onChange} />;
  return (
    <>
      {!isUserExceededApiRateLimit && <DeliveringToSummary isLoading={isOpening} />}
      {canProceed ? (
        <AppButton title={label('proceed', 'Proceed')} titleStyle={proceedTitle} onPress={onPressProceed} />
      ) : (
        <ProceedButtonSkeleton />
      )}
    </>
  );
};

const proceedTitle = { fontSize: 18, textTransform: 'uppercase' } as const;
