import { StyleSheet, View } from 'react-native';
import { CONTAINS_EGG, NON_VEGETARIAN, VEGETARIAN } from '@/constants/appConstants';
import type { OrderCartItem } from '@/constants/records/order';
import { ClubLogo } from '@/features/menu/components/food-card/ClubLogo';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectIsClubMember } from '@/store/slices/userState';
import { useCurrency } from '@/ui/items/currency';
import { FoodTypeMarker } from '@/ui/items/FoodTypeMarker';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { getOrderItemPrice } from '../../rules/getOrderItemPrice';

const FoodMark = ({ data }: { data: OrderCartItem }) => {
  const { show_agmark, variant_option_information: variant, food_type } = data;
  // Without `show_agmark`, a variant is only marked if the dish itself has a food type.
  if (variant && !show_agmark && !food_type) return null;
  const foodType = variant ? variant.food_type : food_type;
  return (
    <FoodTypeMarker
      isVegetarian={foodType === VEGETARIAN}
      isNotVegetarian={foodType === NON_VEGETARIAN}
      isContainsEgg={foodType === CONTAINS_EGG}
      style={styles.mark}
      tintStyle={{ tintHeight: 4.5, tintWidth: 4.5 }}
    />
  );
};

const ItemAddOnsView = ({ data }: { data: OrderCartItem }) => {
  const variant = data.variant_option_information?.title;
  const choices = [...(variant ? [variant] : []), ...(data.customizations ?? []).map(({ name }) => name)];
  return choices.map((choice, index) => (
    <View key={index} style={styles.choice}>
      <AppText size={12} color={appColors.c7c7f8b}>
        {'- '}
      </AppText>
      <AppText titleCase size={12} color={appColors.c7c7f8b} style={styles.words}>
        {choice}
      </AppText>
    </View>
  ));
};

export const ItemQuantityView = ({ data }: { data: OrderCartItem }) => (
  <View style={styles.description}>
    <AppText color={appColors.c474b5c}>{`${data.quantity || data.promotional_quantity} ☓ `}</AppText>
    <FoodMark data={data} />
    <View style={styles.words}>
      <AppText color={appColors.c474b5c}>{data.title}</AppText>
      <ItemAddOnsView data={data} />
    </View>
  </View>
);

const ItemAmountView = ({ data }: { data: OrderCartItem }) => {
  const label = useLabel();
  const symbol = useCurrency();
  const isMember = useAppSelector(selectIsClubMember);
  const { price, discountedPrice: struckThroughPrice } = getOrderItemPrice(data, isMember);
  const isFree = price === 'free' || Number(price) === 0;
  return (
    <View style={styles.amount}>
      {isMember && data.membership_price != null && <ClubLogo size={15} />}
      {isFree ? (
        <AppText uppercase color={appColors.c00a03e}>
          {label('free', 'FREE')}
        </AppText>
      ) : (
        <AppText isNumericValue color={appColors.c474b5c}>
          {symbol + price}
        </AppText>
      )}
      {Number(struckThroughPrice) !== 0 && (
        <AppText
          isNumericValue
          color={appColors.c7C7F8B}
          style={styles.struck}
        >{`${symbol}${struckThroughPrice}`}</AppText>
      )}
    </View>
  );
};

/** A dish and, below it, the dishes that an offer has paired with it. */
export const OrderItem = ({ data }: { data: OrderCartItem }) => (
  <>
    <View style={styles.row}>
      <ItemQuantityView data={data} />
      <ItemAmountView data={data} />
    </View>
    {data.children?.map((child, index) => (
      <OrderItem key={index} data={child} />
    ))}
  </>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', marginBottom: 7 },
  description: { flex: 3, flexDirection: 'row' },
  mark: {
    width: 12,
    height: 12,
    marginTop: 3,
    marginRight: 5,
    borderWidth: 1.5,
    borderRadius: 3,
    backgroundColor: appColors.cfff,
  },
  words: { flex: 1 },
  choice: { flexDirection: 'row', marginTop: 2 },
  amount: {
    flex: 1.7,
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 4,
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  struck: { textDecorationLine: 'line-through' },
});
