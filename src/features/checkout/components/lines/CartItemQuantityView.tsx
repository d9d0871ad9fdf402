import { StyleSheet, View } from 'react-native';
import { numberFixed } from '@/constants/formats';
import { decrementCartItem } from '@/features/cart/actions/decrementCartItem';
import { incrementCartItem } from '@/features/cart/actions/incrementCartItem';
import { whileCartIsBusy } from '@/features/cart/actions/whileCartIsBusy';
import { indexOfCustomization } from '@/features/cart/rules/checkIsCustomizationExits';
import { lineKeyOf } from '@/features/cart/rules/lineKeyOf';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectCurrencySymbol } from '@/store/slices/applicationState';
import { selectCartItems } from '@/store/slices/cartState';
import { selectBusyKey } from '@/store/slices/uiModalsState';
import type { AppThunk } from '@/store/thunk';
import { QuantityDisableView } from '@/ui/items/QuantityDisableView';
import { QuantityStepper } from '@/ui/items/QuantityStepper';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import type { LineView } from '../../rules/cartLines';

/** The screen only shows the new quantity once the server has answered. */
const onQuantityUpdate =
  ({ path, names: [first] }: LineView, direction: 'increment' | 'decrement'): AppThunk =>
  (dispatch, getState) => {
    // The line may have moved since the press, because an earlier press has removed the one above it.
    const entry = selectCartItems(getState())[path.itemId];
    const customizationIndex = first?.customization && indexOfCustomization(first.customization, entry?.customizations);
    const currentPath = { ...path, customizationIndex };
    const edit = { ...currentPath, itemId: Number(path.itemId) };
    const change = () => dispatch(direction === 'increment' ? incrementCartItem(edit) : decrementCartItem(edit));
    void dispatch(whileCartIsBusy(lineKeyOf(currentPath), change));
  };

export const CartItemQuantityView = ({ line }: { line: LineView }) => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const symbol = useAppSelector(selectCurrencySymbol);
  const isBusy = useAppSelector((state) => selectBusyKey(state) === lineKeyOf(line.path));
  const { quantity, amount, extraAmount, isPromotional } = line;
  const amountToPay = isPromotional ? extraAmount : amount;
  const priceText = (price: number) => (price > 0 ? symbol + numberFixed(price) : label('free', 'FREE'));

  return (
    <View style={styles.cell}>
      {isPromotional ? (
        <QuantityDisableView quantity={quantity} />
      ) : (
        <QuantityStepper
          quantity={quantity}
          showLoader={isBusy}
          onQuantityUpdate={(direction) => dispatch(onQuantityUpdate(line, direction))}
        />
      )}
      <View style={styles.amounts}>
        <AppText size={16} type="engsemibold" color={amountToPay > 0 ? appColors.crgba087 : appColors.c00a03e}>
          {priceText(amountToPay)}
        </AppText>
        {isPromotional && (
          <AppText size={16} type="engsemibold" color={appColors.c7c7f8b} style={styles.struck}>
            {priceText(amount)}
          </AppText>
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  cell: { alignItems: 'flex-end', gap: 10 },
  amounts: { flexDirection: 'row', gap: 6 },
  struck: { textDecorationLine: 'line-through' },
});
