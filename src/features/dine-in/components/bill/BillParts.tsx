import { colord } from 'colord';
import { StyleSheet, View } from 'react-native';
import type { Amount } from '@/constants/records/values';
import { outletAddressLine } from '@/features/outlets/rules/outletTexts';
import { useLabel } from '@/shell/label';
import { useAppSelector } from '@/store/hooks';
import { selectCurrencySymbol, selectSecondaryColor, selectSelectedOutlet } from '@/store/slices/applicationState';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { RootState } from '@/store/state';
import { Percentage, PokerCoinSvg, ZeroConvenienceCharge } from '@/ui/icons/icons';
import { BlinkView } from '@/ui/items/BlinkView';
import { AppText } from '@/ui/text/AppText';
import { capitalize, capitalizeName, setFirstCharacterCapital } from '@/ui/text/textCase';
import { appColors } from '@/ui/tokens/colors';
import { isUsageExhausted } from '../../rules/billFigures';
import { selectBillFigures, selectBillOffer } from '../../selectors/selectBillFigures';

const isWorthShowing = (discountAmount: Amount) => Number(discountAmount) >= 1;

const selectCanUseOffer = (state: RootState) => !isUsageExhausted(selectBillOffer(state), selectIsLoggedIn(state));

export const BillPaymentOutletView = () => {
  const outlet = useAppSelector(selectSelectedOutlet);
  if (!outlet) return null;
  return (
    <View style={styles.outlet}>
      <AppText role="heading" size={20} type="bold" color={appColors.c293142}>
        {capitalizeName(outlet.name)}
      </AppText>
      <AppText size={12} lineHeight={18} color={appColors.crgba062}>
        {capitalizeName(outletAddressLine(outlet))}
      </AppText>
    </View>
  );
};

const OfferTexts = () => {
  const offer = useAppSelector(selectBillOffer);
  return (
    <>
      {!!offer.display_name && (
        <AppText type="bold" color={appColors.c00a03e}>
          {offer.display_name}
        </AppText>
      )}
      {!!offer.description && (
        <AppText size={12} lineHeight={17} color={appColors.crgba062}>
          {offer.description}
        </AppText>
      )}
    </>
  );
};

export const DiscountView = () => {
  const symbol = useAppSelector(selectCurrencySymbol);
  const offer = useAppSelector(selectBillOffer);
  const canUseOffer = useAppSelector(selectCanUseOffer);
  const { discountAmount, isOfferApplied } = useAppSelector(selectBillFigures);
  // An offer that applies to the bill is only shown if it has a description. Until it applies, a name is enough.
  const isOfferShown = Boolean(isOfferApplied ? offer.description : offer.display_name);
  const isDiscountShown = isWorthShowing(discountAmount);
  if (!canUseOffer || !(isOfferShown || isDiscountShown)) return null;
  return (
    <View style={styles.row}>
      {isOfferShown && <Percentage fill={appColors.c00a03e} />}
      <View style={styles.words}>{isOfferShown && <OfferTexts />}</View>
      {isDiscountShown && (
        <AppText type="engsemibold" isNumericValue color={appColors.c00a03e} numberOfLines={1}>
          {`- ${symbol}${discountAmount}`}
        </AppText>
      )}
    </View>
  );
};

export const BillSavingsBanner = () => {
  const label = useLabel();
  const symbol = useAppSelector(selectCurrencySymbol);
  const { discountAmount } = useAppSelector(selectBillFigures);
  if (!isWorthShowing(discountAmount)) return null;
  return (
    <View style={styles.savings}>
      <AppText size={13} color={appColors.c00a03e} style={styles.centred}>
        {`${label('you_saved')} ${symbol}${discountAmount} ${label('on_the_bill')}`}
      </AppText>
    </View>
  );
};

export const ConvenienceFeeView = () => {
  const label = useLabel();
  const symbol = useAppSelector(selectCurrencySymbol);
  const fee = useAppSelector((state) => state.applicationState.billPaymentConvenienceCharge);
  const { convenienceFees, isPayButtonDisable } = useAppSelector(selectBillFigures);
  if (!Number(fee)) return null;
  return (
    <View style={styles.row}>
      <ZeroConvenienceCharge fill={appColors.crgba062} width={22} heigh={20} />
      <AppText color={appColors.c293142} style={styles.words}>
        {setFirstCharacterCapital(label('convenienceFees', 'convenience fees'))}
      </AppText>
      {!isPayButtonDisable && (
        <AppText type="engsemibold" isNumericValue color={appColors.c293142}>
          {`+ ${symbol}${convenienceFees}`}
        </AppText>
      )}
    </View>
  );
};

export const BillCashbackNote = () => {
  const label = useLabel();
  const symbol = useAppSelector(selectCurrencySymbol);
  const secondaryColor = useAppSelector(selectSecondaryColor);
  const percentage = Number(useAppSelector((state) => state.applicationState.earningPercentage)) || 0;
  const { grandTotal, convenienceFees } = useAppSelector(selectBillFigures);
  const amount = Number(grandTotal) - Number(convenienceFees);
  if (!percentage || amount <= 0) return null;
  return (
    <View style={styles.note}>
      <BlinkView containerStyle={StyleSheet.absoluteFill}>
        <View style={[styles.tint, { backgroundColor: colord(secondaryColor).alpha(0.1).toRgbString() }]} />
      </BlinkView>
      <PokerCoinSvg fill={secondaryColor} width={20} height={20} />
      <AppText size={12} lineHeight={18} color={appColors.c293142} style={styles.words}>
        {`${label('you_will_receive', 'You will receive')} `}
        <AppText size={12} type="bold" color={appColors.c293142}>
          {`${symbol}${((amount * percentage) / 100).toFixed(2)} `}
        </AppText>
        {label('cash_back_in_your_balance', 'cashback in your loyalty balance after payment of this bill.')}
      </AppText>
    </View>
  );
};

/** Shows the total to pay, in spite of its name. */
export const PromoCodeView = () => {
  const label = useLabel();
  const symbol = useAppSelector(selectCurrencySymbol);
  const { grandTotal } = useAppSelector(selectBillFigures);
  return (
    <View style={[styles.row, styles.total]}>
      <AppText size={16} type="bold" color={appColors.c293142} style={styles.words}>
        {capitalize(label('grandTotal', 'grand total'))}
      </AppText>
      <AppText size={16} type="bold" isNumericValue color={appColors.c293142}>
        {`${symbol}${grandTotal}`}
      </AppText>
    </View>
  );
};

const styles = StyleSheet.create({
  outlet: { gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 2 },
  savings: {
    padding: 10,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: appColors.c00a03e,
    backgroundColor: appColors.crgba0160,
  },
  centred: { textAlign: 'center' },
  note: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 12, borderRadius: 8, overflow: 'hidden' },
  tint: { flex: 1 },
  total: {
    paddingVertical: 16,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: appColors.cdedede,
  },
});
