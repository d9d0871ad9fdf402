import { ScrollView, StyleSheet, View } from 'react-native';
import type { VariantGroupView } from '@/constants/records/menu';
import type { VariantOptionView } from '@/constants/records/menuViews';
import { useAppSelector } from '@/store/hooks';
import { selectLanguageId } from '@/store/slices/applicationState';
import { AppText } from '@/ui/text/AppText';
import { setFirstCharacterCapital } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { DECELERATION_RATE } from '@/ui/tokens/dimensions';
import { SuggestionItem } from './SuggestionItem';

interface VariantProps {
  selectedVariantGroup?: VariantGroupView<VariantOptionView>;
  selectedVariant?: VariantOptionView;
  setVariant: (option: VariantOptionView) => void;
}

const hasOnePrice = ([first, ...others]: VariantOptionView[]) =>
  others.length > 0 && others.every(({ price }) => Number(price) === Number(first?.price));

/** The variants of a dish, such as its sizes. One is always selected. */
export const Variant = ({ selectedVariantGroup: group, selectedVariant, setVariant }: VariantProps) => {
  const languageId = useAppSelector(selectLanguageId);
  if (!group) return null;
  const { title, description } = group.translation[languageId] ?? {};
  const isAllVariantsHasSamePrice = hasOnePrice(group.options);

  return (
    <View role="radiogroup" aria-label={title}>
      <AppText role="heading" aria-level={3} size={16} type="bold" color={appColors.crgba087} style={styles.words}>
        {title}
      </AppText>
      {!!description && (
        <AppText color={appColors.c7c7f8b} style={styles.words}>
          {setFirstCharacterCapital(description)}
        </AppText>
      )}
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        decelerationRate={DECELERATION_RATE}
        style={styles.list}
        contentContainerStyle={styles.options}
      >
        {group.options.map((option) => (
          <SuggestionItem
            key={option.id}
            role="radio"
            item={option}
            title={option.translation[languageId]?.title ?? ''}
            foodType={option.food_type}
            isAgmark={group.show_agmark}
            imageUrl={option.image_url}
            price={option.orderingModeData.price}
            compare_price={option.orderingModeData.compare_price}
            membership_price={option.orderingModeData.membership_price}
            discounted_price={option.discounted_price}
            addonsPrice={0}
            hidePrice={isAllVariantsHasSamePrice}
            isInStock={option.stock}
            isItemSelected={option.id === selectedVariant?.id}
            onPress={() => setVariant(option)}
          />
        ))}
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  words: { paddingHorizontal: 15, textTransform: 'capitalize' },
  list: { marginTop: 15, marginBottom: 30 },
  options: { gap: 10, paddingHorizontal: 15 },
});
