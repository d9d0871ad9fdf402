import { StyleSheet, View } from 'react-native';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectCurrencySymbol, selectSecondaryColor } from '@/store/slices/applicationState';
import { PokerCoinSvg } from '@/ui/icons/icons';
import { BlinkView } from '@/ui/items/BlinkView';
import { AppText } from '@/ui/text/AppText';
import { appColors, getBrandColorWithOpacity } from '@/ui/tokens/colors';
import { isNonZero } from '../rules/amounts';
import { selectCartCashback } from '../selectors/cartCashback';

/** Shows how much cashback the guest will earn with this order. */
export const CashbackEarnBanner = () => {
  const label = useLabel();
  const symbol = useAppSelector(selectCurrencySymbol);
  const secondaryColor = useAppSelector(selectSecondaryColor);
  const { can_earn_cashback: earned } = useAppSelector(selectCartCashback);
  if (!isNonZero(earned)) return null;
  return (
    <View style={styles.banner}>
      <BlinkView containerStyle={StyleSheet.absoluteFill}>
        <View style={[styles.tint, { backgroundColor: getBrandColorWithOpacity(0.1, secondaryColor) }]} />
      </BlinkView>
      <PokerCoinSvg fill={secondaryColor} />
      <AppText type="engsemibold" lineHeight={20} color={appColors.crgba087} style={styles.words}>
        {`${label('you_will_collect', 'you will collect')} `}
        <AppText type="bold" color={appColors.crgba087}>
          {`${symbol}${earned}`}
        </AppText>
        {` ${label('on_completion_of_order', 'on completion of this order')}`}
      </AppText>
    </View>
  );
};

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginTop: 15,
    marginHorizontal: 15,
    paddingVertical: 12,
    paddingHorizontal: 14,
  },
  tint: { flex: 1, borderRadius: 8, borderCurve: 'continuous' },
  words: { flex: 1, lineHeight: 20 },
});
