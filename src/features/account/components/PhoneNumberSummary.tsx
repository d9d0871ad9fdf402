import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

interface PhoneNumberSummaryProps {
  caption: string;
  /** Including the calling code. */
  number: string;
  changeTitle: string;
  onPressChange: () => void;
}

/** A phone number that has already been entered, with a button to change it. */
export const PhoneNumberSummary = ({ caption, number, changeTitle, onPressChange }: PhoneNumberSummaryProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <View style={styles.box}>
      <View style={styles.texts}>
        <AppText size={10} color={appColors.crgba062}>
          {caption}
        </AppText>
        <AppText isNumericValue size={16} type="engsemibold" color={appColors.crgba087}>
          {number}
        </AppText>
      </View>
      <AppTouchable isDimming onPress={onPressChange}>
        <AppText size={12} type="engsemibold" uppercase color={brandColor}>
          {changeTitle}
        </AppText>
      </AppTouchable>
    </View>
  );
};

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: appColors.cdddddd,
    borderRadius: 12,
    borderCurve: 'continuous',
  },
  texts: { flex: 1, gap: 4 },
});
