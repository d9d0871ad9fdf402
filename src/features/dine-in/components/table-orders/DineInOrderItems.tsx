import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OrderCartItem, OrderRecord } from '@/constants/records/order';
import type { Amount } from '@/constants/records/values';
import { ItemQuantityView } from '@/features/orders/components/tracking/OrderItem';
import { getOrderItemPrice } from '@/features/orders/rules/getOrderItemPrice';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectCurrencySymbol } from '@/store/slices/applicationState';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';

const StruckPrice = ({ amount }: { amount: Amount }) => {
  const symbol = useAppSelector(selectCurrencySymbol);
  return (
    <AppText size={12} isNumericValue color={appColors.c7c7f8b} style={styles.struck}>
      {`${symbol}${amount}`}
    </AppText>
  );
};

/** Ignores the guest's membership, because friends at the same table may not have one. */
const DineInOrderItemPrice = ({ line }: { line: OrderCartItem }) => {
  const label = useLabel();
  const symbol = useAppSelector(selectCurrencySymbol);
  const { price, discountedPrice: struckPrice } = getOrderItemPrice(line);
  const priceWithoutPromotion = line.promotional_quantity ? line.discounted_price : undefined;
  return (
    <View style={styles.price}>
      {struckPrice !== 0 && <StruckPrice amount={struckPrice} />}
      {price === 'free' || Number(price) === 0 ? (
        <AppText uppercase color={appColors.c00a03e}>
          {label('free', 'FREE')}
        </AppText>
      ) : (
        <AppText isNumericValue color={appColors.c474b5c}>{`${symbol}${price}`}</AppText>
      )}
      {!!priceWithoutPromotion && <StruckPrice amount={priceWithoutPromotion} />}
    </View>
  );
};

const Row = ({ line }: { line: OrderCartItem }) => (
  <View style={styles.row}>
    <ItemQuantityView data={line} />
    <DineInOrderItemPrice line={line} />
  </View>
);

export const DineInOrderItems = ({ order }: { order: OrderRecord }) => (
  <View style={styles.items}>
    {order.cart?.cart_items?.map((line, index) => (
      <Fragment key={index}>
        <Row line={line} />
        {line.children?.map((child, childIndex) => (
          <Row key={childIndex} line={child} />
        ))}
      </Fragment>
    ))}
  </View>
);

const styles = StyleSheet.create({
  items: { gap: 7, paddingHorizontal: 14, paddingVertical: 12 },
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  price: {
    flex: 1.7,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 4,
  },
  struck: { textDecorationLine: 'line-through' },
});
