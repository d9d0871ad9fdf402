import { StyleSheet, View } from 'react-native';
import type { CartItemCustomization } from '@/constants/records/cart';
import type { TranslationMap } from '@/constants/records/values';
import { useAppSelector } from '@/store/hooks';
import { selectLanguageId } from '@/store/slices/applicationState';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { choiceTexts } from '../rules/choiceTexts';

interface CustomizationSummaryProps {
  item: { translation?: TranslationMap };
  customizationItem?: CartItemCustomization;
}

/** The name of a dish and the choices made for it. */
export const CustomizationSummary = ({ item, customizationItem }: CustomizationSummaryProps) => {
  const languageId = useAppSelector(selectLanguageId);
  return (
    <View style={styles.summary}>
      <AppText size={16} color={appColors.crgba087}>
        {item.translation?.[languageId]?.title}
      </AppText>
      {customizationItem &&
        choiceTexts(customizationItem, languageId).map(({ name, chosen }) => (
          <AppText key={name} lineHeight={19} color={appColors.crgba062} style={styles.choices}>
            {`${name}: ${chosen}`}
          </AppText>
        ))}
    </View>
  );
};

const styles = StyleSheet.create({ summary: { gap: 3 }, choices: { lineHeight: 19 } });
