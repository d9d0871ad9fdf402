import { colord } from 'colord';
import { StyleSheet, View } from 'react-native';
import type { Amount } from '@/constants/records/values';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor, selectCurrencySymbol } from '@/store/slices/applicationState';
import { ProSvg2 } from '@/ui/icons/brandIcons';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import type { HomeItemPrices } from '../../rules/homeItemPrices';
import { RaisedCard } from '../RaisedCard';

interface HomePriceLineProps extends Partial<HomeItemPrices> {
  priceToPay: number;
  size?: number;
}

const useShadowColor = () => {
  const brandColor = useAppSelector(selectBrandColor);
  return colord(brandColor).isDark() ? appColors.cc2c2c2 : appColors.c000;
};

const MemberPriceCard = ({ price }: { price: Amount }) => {
  const currencySymbol = useAppSelector(selectCurrencySymbol);
  return (
    <RaisedCard style={styles.card} shadowColor={useShadowColor()}>
      <AppText size={14} type="bold" color={appColors.cfff} numberOfLines={1} adjustsFontSizeToFit>
        {`${currencySymbol}${price}`}
      </AppText>
    </RaisedCard>
  );
};

const MemberPriceHint = ({ price }: { price: Amount }) => {
  const label = useLabel();
  const brandColor = useAppSelector(selectBrandColor);
  const currencySymbol = useAppSelector(selectCurrencySymbol);
  return (
    <View style={styles.hint}>
      <AppText size={10} type="bold" color={brandColor} numberOfLines={1}>
        {`${currencySymbol}${price} `}
        <AppText size={10} color={brandColor}>
          {label('with', 'with')}
        </AppText>
      </AppText>
      <RaisedCard style={styles.badge} shadowColor={useShadowColor()} offset={2}>
        <ProSvg2 />
      </RaisedCard>
    </View>
  );
};

/** The prices on a dish's card on home. They ignore presses, so that whatever is behind them can be pressed. */
export const HomePriceLine = ({
  priceToPay,
  struckPrice,
  memberPrice,
  priceIfMember,
  size = 14,
}: HomePriceLineProps) => {
  const currencySymbol = useAppSelector(selectCurrencySymbol);
  return (
    <View style={styles.line}>
      {struckPrice !== undefined && (
        <AppText
          size={12}
          type="regular"
          color={memberPrice ? appColors.c293142 : appColors.c7C7F8B}
          style={styles.struck}
        >
          {`${currencySymbol}${struckPrice}`}
        </AppText>
      )}
      {memberPrice ? (
        <MemberPriceCard price={memberPrice} />
      ) : (
        <AppText
          size={size}
          type="engsemibold"
          color={priceToPay > 0 ? appColors.c293142 : appColors.c00a03e}
          numberOfLines={1}
        >
          {priceToPay > 0 ? `${currencySymbol}${priceToPay}` : 'FREE'}
        </AppText>
      )}
      {priceIfMember != null && <MemberPriceHint price={priceIfMember} />}
    </View>
  );
};

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 4,
    maxWidth: '100%',
    minHeight: 18,
    pointerEvents: 'none',
  },
  struck: { textDecorationLine: 'line-through' },
  card: { width: dimensions.fullWidth * 0.1282, height: 29, borderRadius: 4, paddingHorizontal: 2 },
  hint: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    paddingLeft: 4,
    borderLeftWidth: 1,
    borderLeftColor: appColors.crgba02,
  },
  badge: { width: 20, height: 10, borderRadius: 2 },
});
