import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { applyOffer } from '../actions/applyOffer';
import { ApplyButton } from './ApplyButton';
import { OfferLogo } from './OfferLogo';

/** Shows what is missing for the first offer that the server suggests, or a button that applies the offer. */
export const CartOfferSuggestion = () => {
  const dispatch = useAppDispatch();
  const offer = useAppSelector((state) => state.offerState.suggestedOffer[0]);
  const [disabled, setDisabled] = useState(false);
  if (!offer) return null;

  const code = offer.coupon_code?.trim();
  const onApply = async () => {
    if (await dispatch(applyOffer(code))) setDisabled(true);
  };
  return (
    <View style={styles.card}>
      <OfferLogo size={50} />
      <View style={styles.bar} />
      {offer.is_unloacked ? (
        <>
          <View style={styles.words}>
            <AppText
              type="bold"
              numberOfLines={1}
              adjustsFontSizeToFit
              minimumFontScale={0.7}
              color={appColors.crgba087}
            >
              {`Unloacked "${offer.coupon_code}"`}
            </AppText>
            <AppText type="engsemibold" size={12} numberOfLines={1} color={appColors.c7c7f8b}>
              {`Apply coupon to save upto ${offer.max_discount_amount ?? ''}`}
            </AppText>
          </View>
          <ApplyButton code={code} disabled={disabled} onPress={() => void onApply()} />
        </>
      ) : (
        <View style={styles.words}>
          <AppText type="engsemibold" size={12} numberOfLines={1} color={appColors.c7c7f8b}>
            {offer.messages?.[0]}
          </AppText>
          <AppText type="bold" numberOfLines={1} color={appColors.crgba087}>
            {`with "${offer.coupon_code}"`}
          </AppText>
        </View>
      )}
    </View>
  );
};

/** The margin below the coupon button, which the card has to cancel out. */
const GAP = 15;
/** How much of the card is hidden behind the coupon button. */
const BEHIND_BUTTON = 20;

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    width: dimensions.fullWidth - 30,
    height: 90,
    marginTop: -GAP - BEHIND_BUTTON,
    marginHorizontal: 15,
    paddingTop: BEHIND_BUTTON,
    paddingHorizontal: 12,
    borderWidth: 2,
    borderTopWidth: 0,
    borderColor: 'rgba(0, 160, 62, 0.2)',
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
    borderCurve: 'continuous',
    backgroundColor: appColors.cfff,
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.08)',
  },
  bar: { width: 5, height: 50, borderRadius: 3, backgroundColor: appColors.crgbaGrey },
  words: { flex: 1, gap: 4 },
});
