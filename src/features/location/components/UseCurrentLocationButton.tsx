import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { CirclesSize18Svg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors, getBrandColorWithOpacity } from '@/ui/tokens/colors';

/** Floats above the panel of the location screen. */
export const UseCurrentLocationButton = ({ onPress }: { onPress: () => void }) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <AppTouchable isDimming hitSlop={8} onPress={onPress} style={[styles.pill, { borderColor: brandColor }]}>
      <View style={[styles.content, { backgroundColor: getBrandColorWithOpacity(0.15, brandColor) }]}>
        <CirclesSize18Svg color={brandColor} />
        <AppText type="regular" color={brandColor}>
          {label('current_location', 'Use current location')}
        </AppText>
      </View>
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'center',
    marginBottom: 10,
    borderWidth: 1,
    borderRadius: 8,
    backgroundColor: appColors.cfff,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.2)',
  },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 14,
    paddingVertical: 9,
    borderRadius: 7,
  },
});
