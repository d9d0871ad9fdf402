import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectBrandColor, selectCurrencySymbol } from '@/store/slices/applicationState';
import { RemoveIcon } from '@/ui/icons/billIcons';
import { SectionSeparator } from '@/ui/items/SectionSeparator';
import { AppTouchable } from '@/ui/layout/AppTouchable';
import { AppText } from '@/ui/text/AppText';
import { setFirstCharacterCapital } from '@/ui/text/textCase';
import { appColors, getBrandColorWithOpacity } from '@/ui/tokens/colors';
import { changeCashback } from '../actions/changeCashback';
import { balanceAfterOrder } from '../rules/amounts';
import { selectCartCashback, selectIsCashbackBusy, selectIsCashbackUsed } from '../selectors/cartCashback';
import { CartSectionLoader } from './CartSectionLoader';

/** Shows the cashback that is used for the cart, with a button to remove it. */
export const CashbackAppliedView = () => {
  const dispatch = useAppDispatch();
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const symbol = useAppSelector(selectCurrencySymbol);
  const cashback = useAppSelector(selectCartCashback);
  const isUsed = useAppSelector(selectIsCashbackUsed);
  const isBusy = useAppSelector(selectIsCashbackBusy);
  if (!isUsed) return null;

  const balance = label('your_balance_after_this_order', 'your balance after this order will be');
  return (
    <>
      <View style={[styles.block, { backgroundColor: getBrandColorWithOpacity(0.1, brandColor) }]}>
        <View style={styles.title}>
          <AppText type="engsemibold" size={16} numberOfLines={1} color={brandColor} style={styles.applied}>
            {setFirstCharacterCapital(label('cashback_applied', 'cashback Applied'))}
          </AppText>
          <AppTouchable
            isDimming
            aria-label={label('remove_cashback', 'Remove cashback')}
            onPress={() => void dispatch(changeCashback(false))}
          >
            <RemoveIcon fill={appColors.c7c7f8b} />
          </AppTouchable>
        </View>
        <AppText type="engsemibold" size={16} color={appColors.crgba087}>
          {`${symbol}${cashback.usable_customer_cashback} ${label('cashback_value_applied', 'cashback value applied')}`}
        </AppText>
        <AppText type="engsemibold" size={16} color={appColors.c7c7f8b}>
          {setFirstCharacterCapital(`${balance} ${symbol}${balanceAfterOrder(cashback)}`)}
        </AppText>
        {isBusy && <CartSectionLoader />}
      </View>
      <SectionSeparator separatorHeight={12} />
    </>
  );
};

const styles = StyleSheet.create({
  block: { gap: 6, paddingVertical: 14, paddingHorizontal: 15 },
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  applied: { flexShrink: 1 },
});
