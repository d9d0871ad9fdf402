import { StyleSheet, View } from 'react-native';
import { CONTAINS_EGG, NON_VEGETARIAN, VEGETARIAN } from '@/constants/appConstants';
import type { CartItemCustomization } from '@/constants/records/cart';
import { customiseCartItem } from '@/features/cart/actions/customiseCartItem';
import { choiceTexts } from '@/features/customisation/rules/choiceTexts';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor, selectLanguageId } from '@/store/slices/applicationState';
import { EditIcon } from '@/ui/icons/billIcons';
import { FoodTypeMarker } from '@/ui/items/FoodTypeMarker';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { setFirstCharacterCapital } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import type { LineName } from '../../rules/cartLines';

/** Lists the chosen variant and add-ons. */
const CartItemAddonSummary = ({ customization }: { customization: CartItemCustomization }) => {
  const languageId = useAppSelector(selectLanguageId);
  return (
    <View style={styles.summary}>
      {choiceTexts(customization, languageId).map(({ name, chosen }) => (
        <AppText key={name} lineHeight={19} color={appColors.c7c7f8b} style={styles.choices}>
          {setFirstCharacterCapital(`${name}: `) + chosen}
        </AppText>
      ))}
    </View>
  );
};

/** Shows a dish in the cart, with a button to customise it. */
export const CartItemNameView = ({ entry, customization }: LineName) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const languageId = useAppSelector(selectLanguageId);
  const brandColor = useAppSelector(selectBrandColor);
  const variant = customization?.variant_information;
  const foodType = variant ? variant.food_type : entry.food_type;
  // Without `show_agmark`, a variant is only marked if the dish itself has a food type.
  const canHaveMark = !variant || Boolean(entry.show_agmark || entry.food_type);
  const title = entry.translation?.[languageId]?.title ?? entry.title;

  return (
    <View style={styles.cell}>
      {canHaveMark && (
        <FoodTypeMarker
          isVegetarian={foodType === VEGETARIAN}
          isNotVegetarian={foodType === NON_VEGETARIAN}
          isContainsEgg={foodType === CONTAINS_EGG}
          style={styles.mark}
        />
      )}
      <AppText size={16} lineHeight={21} type="engsemibold" color={appColors.crgba087} style={styles.title}>
        {variant?.title ? `${title} (${variant.title})` : title}
      </AppText>
      {customization && <CartItemAddonSummary customization={customization} />}
      {(customization || entry.itemCustomisations) && (
        <AppTouchable
          isDimming
          hitSlop={15}
          aria-label={`${label('customise', 'Customise')}: ${title}`}
          onPress={() => dispatch(customiseCartItem({ item: entry }))}
          style={styles.customise}
        >
          <AppText size={12} color={brandColor}>
            {label('customise', 'Customise')}
          </AppText>
          <EditIcon fill={brandColor} />
        </AppTouchable>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  cell: { gap: 4, alignItems: 'flex-start' },
  mark: { width: 14, height: 14, marginBottom: 2 },
  title: { lineHeight: 21 },
  summary: { gap: 2 },
  choices: { lineHeight: 19 },
  customise: { flexDirection: 'row', alignItems: 'center', gap: 4, marginTop: 4 },
});
