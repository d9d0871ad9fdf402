import { ScrollView, StyleSheet, View } from 'react-native';
import type { MenuItemView } from '@/constants/records/menuViews';
import { cartKeyOf } from '@/features/cart/rules/formateNewItem';
import { SuggestionItem } from '@/features/customisation/components/SuggestionItem';
import { calculateAddonAmount } from '@/features/customisation/rules/addonChoices';
import { canGuestOrder } from '@/features/menu/rules/addDecision';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectLanguageId } from '@/store/slices/applicationState';
import { selectCartItems } from '@/store/slices/cartState';
import { selectBusyKey } from '@/store/slices/uiModalsState';
import { selectIsClubMember } from '@/store/slices/userState';
import { SectionSeparator } from '@/ui/items/SectionSeparator';
import { loader } from '@/ui/loaders/loader';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { DECELERATION_RATE, dimensions } from '@/ui/tokens/dimensions';
import { onChoiceSelection, unitWithDefaults, upSellingKey } from '../actions/onChoiceSelection';
import { chosenPart } from '../rules/chosenPart';

const cardHeight = dimensions.fullWidth / 4;
const cardWidth = dimensions.fullWidth / 2.3;

const UpSellingListSkeleton = loader(dimensions.fullWidth, cardHeight + 20, [
  { x: 15, y: 10, width: cardWidth, height: cardHeight, radius: 8 },
  { x: cardWidth + 30, y: 10, width: cardWidth, height: cardHeight, radius: 12 },
]);

const UpSellingItemCard = ({ item }: { item: MenuItemView }) => {
  const dispatch = useAppDispatch();
  const languageId = useAppSelector(selectLanguageId);
  const isMember = useAppSelector(selectIsClubMember);
  const entry = useAppSelector((state) => selectCartItems(state)[cartKeyOf(item.id)]);
  const isLoading = useAppSelector((state) => selectBusyKey(state) === upSellingKey(item));
  const { customizations: defaults } = unitWithDefaults(item, languageId);
  return (
    <SuggestionItem
      item={item}
      title={item.translation[languageId]?.title ?? ''}
      foodType={item.food_type}
      isAgmark={item.show_agmark}
      imageUrl={item.image_url}
      price={item.price}
      discounted_price={item.discounted_price}
      compare_price={item.compare_price}
      membership_price={isMember ? item.membership_price : null}
      addonsPrice={calculateAddonAmount(defaults ?? {})}
      isInStock={item.in_stock}
      isItemSelected={chosenPart(entry, defaults) !== undefined}
      isLoading={isLoading}
      onPress={() => void dispatch(onChoiceSelection(item))}
    />
  );
};

export const YouMayLikeList = () => {
  const label = useLabel();
  const isMember = useAppSelector(selectIsClubMember);
  const offered = useAppSelector((state) => state.cartState.upSellingItems);
  const items = offered.filter((item) => canGuestOrder(item, isMember));
  const isLoading = useAppSelector((state) => state.cartState.isLoadingUpSellingItems);
  // Only a list that is already on the screen gets a skeleton. A new one may turn out to be empty.
  if (items.length === 0) return null;
  return (
    <>
      <SectionSeparator separatorHeight={12} />
      {isLoading ? (
        <UpSellingListSkeleton />
      ) : (
        <View style={styles.section}>
          <AppText role="heading" aria-level={2} size={16} color={appColors.crgba087} style={styles.title}>
            {label('you_may_like', 'You may like')}
          </AppText>
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            decelerationRate={DECELERATION_RATE}
            contentContainerStyle={styles.cards}
          >
            {items.map((item) => (
              <UpSellingItemCard key={item.id} item={item} />
            ))}
          </ScrollView>
        </View>
      )}
    </>
  );
};

const styles = StyleSheet.create({
  section: { gap: 10, paddingVertical: 25 },
  title: { paddingHorizontal: 15 },
  cards: { gap: 10, paddingHorizontal: 15 },
});
