import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';

interface LanguageRowProps {
  /** In the language itself. */
  name: string | undefined;
  isSelected: boolean;
  onPress: () => void;
}

export const LanguageRow = ({ name, isSelected, onPress }: LanguageRowProps) => {
  const brandColor = useAppSelector(selectBrandColor);
  return (
    <AppTouchable role="radio" aria-checked={isSelected} hitSlop={0} onPress={onPress} style={styles.row}>
      <AppText size={16} type="engsemibold" uppercase color={appColors.crgba087} style={styles.name}>
        {name || 'ENGLISH'}
      </AppText>
      <View style={[styles.radio, isSelected && { borderColor: brandColor }]}>
        {isSelected && <View style={[styles.dot, { backgroundColor: brandColor }]} />}
      </View>
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: dimensions.fullHeight * 0.027,
    paddingHorizontal: dimensions.fullWidth * 0.04,
    borderBottomWidth: 1,
    borderBottomColor: appColors.crgba01,
  },
  name: { flex: 1 },
  radio: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: appColors.c898989,
    borderRadius: 10,
  },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
