import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { AddressPrediction } from '@/constants/records/address';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { Location2Svg } from '@/ui/icons/icons';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { capitalizeName } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';

interface AddressItemProps {
  item: AddressPrediction;
  /** Resolves once the place is selected or can't be loaded. */
  onPressAddress: (item: AddressPrediction) => Promise<void>;
}

/** A result of the address search. */
export const AddressItem = ({ item, onPressAddress }: AddressItemProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  const isLookingUpPlace = useAppSelector((state) => state.locationState.isFetchingSearchedAddressLatLong);
  const [isPressed, setIsPressed] = useState(false);

  const onPress = async () => {
    setIsPressed(true);
    await onPressAddress(item);
    setIsPressed(false);
  };

  return (
    <AppTouchable
      isDimming
      hitSlop={0}
      disabled={isLookingUpPlace}
      isBusy={isPressed}
      onPress={onPress}
      style={styles.row}
    >
      <View style={styles.pin}>
        {isPressed ? <ActivityIndicator size={16} color={brandColor} /> : <Location2Svg fill={appColors.c898989} />}
      </View>
      <View style={styles.texts}>
        <AppText color={appColors.crgba087}>{capitalizeName(item.structured_formatting?.main_text)}</AppText>
        <AppText size={12} type="regular" lineHeight={17} color={appColors.crgba062}>
          {capitalizeName(item.description)}
        </AppText>
      </View>
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, padding: 14 },
  pin: { width: 16, paddingTop: 2 },
  texts: { flex: 1, gap: 4 },
});
