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

/** Confirms the location on the map, selects the nearest outlet and opens the home screen. */
const ProceedButton = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const mapPoint = useMapPoint();
  const { region = '', currentLocation = '' } = useAppSelector((state) => state.locationState);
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

  return (
    <AppButton
      title={label('proceed', 'Proceed')}
      titleStyle={{ fontSize: 18, textTransform: 'uppercase' }}
      isBusy={isLeaving}
      onPress={onPressProceed}
    />
  );
};

interface ProceedPanelProps {
  isFetchingUserLocation: boolean;
  isNavigating: boolean;
  isUserExceededApiRateLimit: boolean;
  /** True while the guest is dragging the map, when there is no new location yet. */
  isMapMoving: boolean;
  /** Opens the search. */
  onChange: () => void;
}

/** The panel below the map that shows the guest's location and lets them confirm it. */
export const ProceedPanel = ({
  isFetchingUserLocation,
  isNavigating,
  isUserExceededApiRateLimit,
  isMapMoving,
  onChange,
}: ProceedPanelProps) => {
  const { userLatLong, isLoadingCurrentLocation } = useAppSelector((state) => state.locationState);
  const isMapLoading = isFetchingUserLocation || isNavigating;
  // Only wait briefly, because the map may not report that it has stopped if it ends up where it started.
  const isLocationPending = useBriefLoading(isMapMoving);
  // Only wait briefly, because the nearest outlet can be found without the address.
  const isLoadingAddress = useBriefLoading(isLoadingCurrentLocation && !isLocationPending);

  // If the server refuses to look up addresses, there is no address to show or to wait for.
  const isAddressShown = !isUserExceededApiRateLimit;
  const isAddressPending = isAddressShown && (isMapLoading || isLoadingAddress);

  if (isAddressShown && !isAddressPending && !userLatLong) return <SelectLocationPrompt onChange={onChange} />;
  return (
    <>
      {isAddressShown && <DeliveringToSummary isLoading={isMapLoading} />}
      {isLocationPending || isAddressPending ? <ProceedButtonSkeleton /> : <ProceedButton />}
    </>
  );
};
