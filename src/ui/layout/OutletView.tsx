import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { chevronDown, store } from '@/ui/icons/drawings';
import { icon } from '@/ui/icons/icon';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { AppTouchable } from './AppTouchable';

interface OutletViewProps {
  outletNameValue?: string;
  outletCity?: string;
  onPressStore?: () => void;
}

const StoreIcon = icon<'fill'>(store, appColors.c000, [11, 9.7]);
// With a square around the chevron, so that it keeps its proportions.
const MoreIcon = icon<never>([chevronDown[0], 36, 44, 184, 184], appColors.c000, [10, 10]);

/** The selected outlet. A press lets the guest choose another one. */
export const OutletView = ({ outletNameValue = '', outletCity = '', onPressStore }: OutletViewProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <AppTouchable isDimming onPress={onPressStore}>
      {!!outletCity && (
        <AppText type="regular" size={10} color={appColors.c000} uppercase style={styles.city}>
          {outletCity}
        </AppText>
      )}
      <View style={styles.row}>
        <StoreIcon fill={brandColor} />
        <AppText type="bold" size={16} color={appColors.c000} numberOfLines={1} style={styles.name}>
          {outletNameValue}
        </AppText>
        <MoreIcon />
      </View>
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  city: { letterSpacing: 1, textAlign: 'left', marginLeft: 21 },
  row: { flexDirection: 'row', alignItems: 'center', marginTop: 3 },
  name: { flexShrink: 1, paddingLeft: 10, paddingRight: 9 },
});
