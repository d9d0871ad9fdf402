import { trackIntroScreenNavigation } from '@/features/first-run/actions/trackIntroScreenNavigation';
import { goToOutletNear } from '@/features/outlets/actions/goToOutletNear';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setAddressToDeliveryAddressList } from '@/store/setters/application';
import { clearDeliveryAddress } from '@/store/setters/location';
import { AppButton } from '@/ui/shapes/AppButton';
import { DeliveringToSummary } from './DeliveringToSummary';
import { ProceedButtonSkeleton } from './locationSkeletons';
import { PlaceWanted } from './PlaceWanted';
import { useLeaveForHome } from './useLeaveForHome';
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

  const { isLeaving, leave } = useLeaveForHome();

  const onPressProceed = () => {
    dispatch(clearDeliveryAddress());
    trackIntroScreenNavigation({ screenName: 'locationScreen', isRegistrationComplete: true });
    leave();
    if (!mapPoint) return;
    const place = { region, location_name: currentLocation, tag: 'userLocation' } as const;
    dispatch(setAddressToDeliveryAddressList({ ...mapPoint, ...place }));
    void dispatch(goToOutletNear(mapPoint));
  };

  if (!canProceed && !isWaiting && !userLatLong) return <PlaceWanted onChange={onChange} />;
  return (
    <>
      {!isUserExceededApiRateLimit && <DeliveringToSummary isLoading={isOpening} />}
      {canProceed ? (
        <AppButton
          title={label('proceed', 'Proceed')}
          titleStyle={proceedTitle}
          isBusy={isLeaving}
          onPress={onPressProceed}
        />
      ) : (
        <ProceedButtonSkeleton />
      )}
    </>
  );
};

const proceedTitle = { fontSize: 18, textTransform: 'uppercase' } as const;
