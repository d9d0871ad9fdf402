import { StyleSheet, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';
import { numberFixed } from '@/constants/formats';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectCurrencySymbol } from '@/store/slices/applicationState';
import { selectIsClubMember } from '@/store/slices/userState';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { savings } from '../../rules/cartAmounts';

const SavingsText = ({ saved, clubDiscountOnDishes, totalClubDiscount }: ReturnType<typeof savings>) => {
  const label = useLabel();
  const symbol = useAppSelector(selectCurrencySymbol);
  const money = (amount: number) => symbol + numberFixed(amount);
  const youSaved = label('you_saved', 'You saved');
  const look = { type: 'engsemibold', color: appColors.c00a03e } as const;
  if (saved > 0 && clubDiscountOnDishes > 0) {
    const club = label('membership', 'Membership').toLowerCase();
    return (
      <AppText {...look} size={12} lineHeight={15} numberOfLines={2} style={styles.twoLines}>
        {`${youSaved} ${money(saved + totalClubDiscount)}, including ${money(totalClubDiscount)} with ${club} ${label('on_the_bill', 'on the bill')}`}
      </AppText>
    );
  }
  return (
    <AppText {...look} size={16} numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.6}>
      {saved > 0
        ? `${youSaved} ${money(saved)}.`
        : `${youSaved} ${money(clubDiscountOnDishes)} with membership discount.`}
    </AppText>
  );
};

export const CartSavingsBanner = ({ style }: { style?: AnimatedStyle<ViewStyle> }) => {
  const isMember = useAppSelector(selectIsClubMember);
  const cart = useAppSelector((state) => state.cartState);
  const amounts = savings(cart, isMember);
  if (amounts.saved <= 0 && amounts.clubDiscountOnDishes === 0) return null;
  return (
    <Animated.View style={[styles.banner, style]}>
      <SavingsText {...amounts} />
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  banner: {
    height: 35,
    justifyContent: 'center',
    paddingHorizontal: 15,
    borderWidth: 0.5,
    borderColor: appColors.c00a03e,
    backgroundColor: appColors.crgba0160,
  },
  // Android ignores this and uses the `lineHeight` prop of `AppText` instead.
  twoLines: { lineHeight: 15 },
});
