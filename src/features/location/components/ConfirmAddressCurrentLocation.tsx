import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { nameToShow } from '../rules/addressDetails';

interface ConfirmAddressCurrentLocationProps {
  isLoading: boolean;
  /** Called when the guest wants to choose another place. */
  onChange: () => void;
}

/** Shows the place whose address the guest is entering. */
export const ConfirmAddressCurrentLocation = ({ isLoading, onChange }: ConfirmAddressCurrentLocationProps) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const { region, currentLocation, isLoadingCurrentLocation } = useAppSelector((state) => state.locationState);
  return (
    <View style={styles.box}>
      <AppText size={12} type="regular" color={appColors.c666666}>
        Updated based on your exact map pin
      </AppText>
      <View style={styles.row}>
        <AppText size={16} type="engsemibold" numberOfLines={1} style={styles.region}>
          {isLoadingCurrentLocation || isLoading ? label('loading') : nameToShow(region)}
        </AppText>
        <AppTouchable isDimming hitSlop={16} onPress={onChange}>
          <AppText size={12} type="engsemibold" uppercase color={brandColor}>
            {label('change', 'change')}
          </AppText>
        </AppTouchable>
      </View>
      {nameToShow(currentLocation) !== '' && (
        <AppText size={12} type="regular" lineHeight={17} color={appColors.crgba062}>
          {currentLocation}
        </AppText>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  box: { gap: 6, padding: 14, borderRadius: 8, borderCurve: 'continuous', backgroundColor: appColors.cfff },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  region: { flex: 1 },
});
