import { StyleSheet } from 'react-native';
import { RadioMark } from '@/ui/forms/RadioMark';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';

interface LanguageRowProps {
  /** In the language itself, for example "हिन्दी". */
  name: string | undefined;
  isSelected: boolean;
  onPress: () => void;
}

export const LanguageRow = ({ name, isSelected, onPress }: LanguageRowProps) => (
  <AppTouchable role="radio" aria-checked={isSelected} hitSlop={0} onPress={onPress} style={styles.row}>
    <AppText size={16} type="engsemibold" uppercase color={appColors.crgba087} style={styles.name}>
      {name || 'ENGLISH'}
    </AppText>
    <RadioMark isSelected={isSelected} />
  </AppTouchable>
);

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
});
