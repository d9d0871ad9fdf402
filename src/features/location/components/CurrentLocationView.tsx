import { useEffect, useEffectEvent } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { appState } from '@/platform/appState';
import { useLabel } from '@/shell/label';
import { routeInFront, watchPage } from '@/shell/navigationRef';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { CirclesSvg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { checkLocationPermissionStatus } from '../actions/checkLocationPermissionStatus';
import { onPressCurrentLocation } from '../actions/onPressCurrentLocation';
import { useOpenCheck } from './useOpenCheck';

interface CurrentLocationViewProps {
  /** True from the press until the map opens or the guest cancels, even while they are in the phone's settings. */
  isLocatingCurrentRegion: boolean;
  setIsLocatingCurrentRegion: (isLocating: boolean) => void;
  /** Closes the sheet that contains this row. */
  onClose?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The "Use current location" row, which opens the map at the phone's position. */
export const CurrentLocationView = (props: CurrentLocationViewProps) => {
  const { isLocatingCurrentRegion, setIsLocatingCurrentRegion, onClose, style } = props;
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const isReadingPosition = useAppSelector((state) => state.locationState.isFetchingUserLatLong);
  const hasLocationServiceOff = useAppSelector((state) => state.locationState.hasLocationServiceOff);

  const isOpen = useOpenCheck();

  const onPressCurrentLocationButton = () =>
    onPressCurrentLocation({ setIsLocatingCurrentRegion, route: routeInFront(), onClose, isOpen });

  const handleAppStateChange = useEffectEvent(async () => {
    const coords = await dispatch(checkLocationPermissionStatus());
    if (coords && isLocatingCurrentRegion) void onPressCurrentLocationButton();
  });
  // If the position couldn't be read, the app doesn't try again until this check succeeds.
  const mustCheckOnReturn = isLocatingCurrentRegion || hasLocationServiceOff;
  useEffect(() => {
    if (!mustCheckOnReturn) return;
    const isHere = watchPage();
    return appState.listen((state) => {
      if (state === 'active' && isHere()) void handleAppStateChange();
    });
  }, [mustCheckOnReturn]);

  return (
    <AppTouchable
      isDimming
      hitSlop={0}
      isBusy={isReadingPosition}
      onPress={onPressCurrentLocationButton}
      style={[styles.row, style]}
    >
      {isReadingPosition ? (
        <ActivityIndicator size={18} color={brandColor} />
      ) : (
        <CirclesSvg size={18} color={brandColor} />
      )}
      <AppText color={brandColor} style={styles.text}>
        {label('current_location', 'Use current location')}
      </AppText>
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 48,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderWidth: 1,
    borderColor: appColors.e2ddd,
    borderRadius: 8,
    borderCurve: 'continuous',
    backgroundColor: appColors.cfff,
  },
  text: { flexShrink: 1 },
});
