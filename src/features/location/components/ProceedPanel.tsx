import { trackIntroScreenNavigation } from '@/features/first-run/actions/trackIntroScreenNavigation';
import { goToOutletNear } from '@/features/outlets/actions/goToOutletNear';
import { useLabel } from '@/shell/label';
import { useBriefLoading } from '@/shell/waitAtMost';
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
  /** The guest is pulling the map away from their point, and has no other yet. */
  isMapMoving: boolean;
  onChange: () => void;
}

/** Takes the guest's point as the place to deliver to, and its nearest outlet with it. */
export const ProceedPanel = (props: ProceedPanelProps) => {
  const { isFetchingUserLocation, isNavigating, isUserExceededApiRateLimit, isMapMoving, onChange } = props;
  const dispatch = useAppDispatch();
  const label = useLabel();
  const mapPoint = useMapPoint();
  const location = useAppSelector((state) => state.locationState);
  const { userLatLong, region = '', currentLocation = '' } = location;
  const isOpening = isFetchingUserLocation || isNavigating;
  // Not for long: a map that was pulled and brought back may not tell that it rests.
  const isPointOpen = useBriefLoading(isMapMoving);
  // The nearest outlet is found without the point's name, which may come later.
  const isNaming = useBriefLoading(location.isLoadingCurrentLocation && !isPointOpen);
  const isWaiting = !isUserExceededApiRateLimit && (isOpening || isNaming);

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

  if (!userLatLong && !isWaiting && !isUserExceededApiRateLimit) return <PlaceWanted onChange={onChange} />;
  return (
    <>
      {!isUserExceededApiRateLimit && <DeliveringToSummary isLoading={isOpening} />}
      {isWaiting || isPointOpen ? (
        <ProceedButtonSkeleton />
      ) : (
        <AppButton
          title={label('proceed', 'Proceed')}
          titleStyle={proceedTitle}
          isBusy={isLeaving}
          onPress={onPressProceed}
        />
      )}
    </>
  );
};

const proceedTitle = { fontSize: 18, textTransform: 'uppercase' } as const;
