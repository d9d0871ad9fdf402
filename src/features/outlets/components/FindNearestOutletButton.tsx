import { StyleSheet } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { CirclesSize18Svg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { type NearestOutletSearch, useFindNearestOutlet } from './useFindNearestOutlet';

/** The button in the outlet sheet. Hidden for a table booking, because it would change the app's outlet. */
export const FindNearestOutletButton = ({
  isLocatingNearestOutlet: isLocating,
  setIsLocatingNearestOutlet,
}: NearestOutletSearch) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const isForBooking = useAppSelector((state) => state.uiModalsState.isOutletSelectionForTableBookingRequest);
  const onPressFindNearestOutlet = useFindNearestOutlet(setIsLocatingNearestOutlet);
  if (isForBooking) return null;

  return (
    <AppTouchable
      isDimming
      hitSlop={0}
      isBusy={isLocating}
      onPress={onPressFindNearestOutlet}
      style={[styles.bar, { backgroundColor: brandColor, opacity: isLocating ? 0.3 : 1 }]}
    >
      <CirclesSize18Svg />
      <AppText type="bold" uppercase color={appColors.cfff} style={styles.text}>
        {label('find_nearest_outlet', 'FIND NEAREST OUTLET')}
      </AppText>
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    minHeight: 50,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  text: { flexShrink: 1 },
});
