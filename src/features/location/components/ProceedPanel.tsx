import { trackIntroScreenNavigation } from '@/features/first-run/actions/trackIntroScreenNavigation';
import { goToOutletNear } from '@/features/outlets/actions/goToOutletNear';
import { useLabel } from '@/shell/label';
import { useBriefLoading } from '@/shell/useBriefLoading';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setAddressToDeliveryAddressList } from '@/store/setters/application';
import { clearDeliveryAddress } from '@/store/setters/location';
import { AppButton } from '@/ui/shapes/AppButton';
import { DeliveringToSummary } from './DeliveringToSummary';
import { ProceedButtonSkeleton } from './locationSkeletons';
import { SelectLocationPrompt } from './SelectLocationPrompt';
import { useGoHome } from './useGoHome';
import { useMapPoint } from './useMapPoint';

interface ProceedPanelProps {
  isFetchingUserLocation: boolean;
  isNavigating: boolean;
  isUserExceededApiRateLimit: boolean;
  /** True while the guest is dragging the map, when there is no new location yet. */
  isMapMoving: boolean;
  onChange: () => void;
}

/** The panel below the map that confirms where to deliver. Also selects the nearest outlet. */
export const ProceedPanel = (props: ProceedPanelProps) => {
  const { isFetchingUserLocation, isNavigating, isUserExceededApiRateLimit, isMapMoving, onChange } = props;
  const dispatch = useAppDispatch();
  const label = useLabel();
  const mapPoint = useMapPoint();
  const location = useAppSelector((state) => state.locationState);
  const { userLatLong, region = '', currentLocation = '' } = location;
  const isMapLoading = isFetchingUserLocation || isNavigating;
  // If the server refuses to look up names, there is nothing to show or to wait for.
  const canShowNames = !isUserExceededApiRateLimit;
  // Only wait briefly, because the map may not report that it has stopped if it is back where it was.
  const isPointPending = useBriefLoading(isMapMoving);
  // Only wait briefly, because the nearest outlet can be found without the address.
  const isLoadingNames = useBriefLoading(location.isLoadingCurrentLocation && !isPointPending);
  const isWaiting = canShowNames && (isMapLoading || isLoadingNames);

  const { isLeaving, goHome } = useGoHome();

  const onPressProceed = () => {
    dispatch(clearDeliveryAddress());
    trackIntroScreenNavigation({ screenName: 'locationScreen', isRegistrationComplete: true });
    goHome();
    if (!mapPoint) return;
    const place = { region, location_name: currentLocation, tag: 'userLocation' } as const;
    dispatch(setAddressToDeliveryAddressList({ ...mapPoint, ...place }));
    void dispatch(goToOutletNear(mapPoint));
  };

  if (canShowNames && !userLatLong && !isWaiting) return <SelectLocationPrompt onChange={onChange} />;
  return (
    <>
      {canShowNames && <DeliveringToSummary isLoading={isMapLoading} />}
      {isWaiting || isPointPending ? (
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
