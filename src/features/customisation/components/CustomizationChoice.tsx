import { StyleSheet, View } from 'react-native';
import { CONTAINS_EGG, NON_VEGETARIAN, VEGETARIAN } from '@/constants/appConstants';
import { getPriceToLineThough } from '@/constants/prices';
import type { AddonChoiceView } from '@/constants/records/menuViews';
import { useAppSelector } from '@/store/hooks';
import { selectCurrencySymbol, selectLanguageId } from '@/store/slices/applicationState';
import { FoodTypeMarker } from '@/ui/items/FoodTypeMarker';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { plainAmount } from '../rules/plainAmount';
import { ChoiceMark } from './ChoiceMark';

interface CustomizationChoiceProps {
  choice: AddonChoiceView;
  isSelected: boolean;
  isInStock: boolean;
  isAgmark: boolean;
  isRadioButtonView?: boolean;
  onPress: () => void;
}

export const CustomizationChoice = ({
  choice,
  isSelected,
  isInStock,
  isAgmark,
  isRadioButtonView = false,
  onPress,
}: CustomizationChoiceProps) => {
  const languageId = useAppSelector(selectLanguageId);
  const symbol = useAppSelector(selectCurrencySymbol);
  const { name, description } = choice.translation[languageId] ?? {};
  const { price, compare_price, food_type } = choice;
  const struckPrice = getPriceToLineThough({ price, compare_price });
  const color = isInStock ? appColors.c474b5c : appColors.c979797;
  // Guests must still be able to deselect an add-on that has sold out.
  const canChange = isInStock || (isSelected && !isRadioButtonView);

  return (
    <AppTouchable
      role={isRadioButtonView ? 'radio' : 'checkbox'}
      aria-checked={isSelected}
      isDimming
      hitSlop={{ top: 15, bottom: 5 }}
      disabled={!canChange}
      onPress={onPress}
      style={styles.row}
    >
      {isAgmark && !!food_type && (
        <FoodTypeMarker
          isVegetarian={food_type === VEGETARIAN}
          isNotVegetarian={food_type === NON_VEGETARIAN}
          isContainsEgg={food_type === CONTAINS_EGG}
          style={styles.mark}
        />
      )}
      <View style={styles.words}>
        <AppText numberOfLines={2} type={isSelected ? 'bold' : 'medium'} color={color} style={styles.name}>
          {name}
        </AppText>
        {!!description && (
          <AppText size={12} type={isSelected ? 'medium' : 'regular'} color={color}>
            {description}
          </AppText>
        )}
      </View>
      <View style={styles.prices}>
        {price > 0 && <AppText color={color}>+</AppText>}
        {struckPrice !== undefined && (
          <AppText
            size={12}
            isNumericValue
            color={isInStock ? appColors.c7C7F8B : appColors.c979797}
            style={styles.struck}
          >
            {symbol + plainAmount(struckPrice)}
          </AppText>
        )}
        {price > 0 && (
          <AppText isNumericValue color={color}>
            {symbol + plainAmount(price)}
          </AppText>
        )}
      </View>
      <ChoiceMark isRadio={isRadioButtonView} isSelected={isSelected} isInStock={isInStock} />
    </AppTouchable>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 24 },
  mark: { width: 14, height: 14 },
  words: { flex: 1, gap: 2 },
  name: { textTransform: 'capitalize' },
  prices: { flexDirection: 'row', alignItems: 'baseline', gap: 4, marginRight: 6 },
  struck: { textDecorationLine: 'line-through' },
});
