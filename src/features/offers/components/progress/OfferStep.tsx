import { StyleSheet, View } from 'react-native';
import type { ApplicableOffer } from '@/constants/records/offer';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { selectCartItems } from '@/store/slices/cartState';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { calculateCurrentValue, calculateEndValue } from '../../rules/offerProgress';
import { CircularProgressBar } from './CircularProgressBar';

interface OfferStepProps {
  step: ApplicableOffer;
  index: number;
  count: number;
  cartTotal: number;
  /** If all steps are unlocked, only the last one is shown. */
  areAllUnlocked: boolean;
}

const RING = 37;
/** Left offsets of the rings. Each ring overlaps the one before it. */
const ringLeft = [undefined, 23, 39, 53];

const savingOf = ({ offer_id, max_discount_amount }: ApplicableOffer) => {
  if (offer_id === undefined) return 'Apply coupon to get free delivery';
  return max_discount_amount ? `Apply coupon to save upto ${max_discount_amount}` : 'Apply coupon to get this offer';
};

/** Shows the progress towards an offer as a ring. The last step also has a text. */
export const OfferStep = ({ step, index, count, cartTotal, areAllUnlocked }: OfferStepProps) => {
  const color = useAppSelector(selectBrandColor);
  const cartItems = useAppSelector(selectCartItems);
  const isLast = index === count - 1;
  if (areAllUnlocked && !isLast) return null;

  const cart = { cartItems, cartTotal };
  const [code, hint] = [
    <AppText key="code" type="bold" numberOfLines={1} color={appColors.crgba087}>
      {`${step.is_unloacked ? 'Unloacked' : 'with'} "${step.coupon_code}"`}
    </AppText>,
    <AppText key="hint" type="engsemibold" size={12} numberOfLines={1} color={appColors.c7c7f8b}>
      {step.is_unloacked ? savingOf(step) : step.messages?.[0]}
    </AppText>,
  ];
  const left = areAllUnlocked || index === 0 ? undefined : ringLeft[Math.min(index, 3)];
  const gap = count === 1 || areAllUnlocked ? 8 : dimensions.fullWidth * 0.04 * index;
  return (
    <>
      <View style={left !== undefined && [styles.stacked, { left }]}>
        <CircularProgressBar
          size={RING}
          strokeWidth={6}
          startValue={0}
          endValue={calculateEndValue(step, cart)}
          currentValue={calculateCurrentValue(step, cart)}
          duration={1000}
          color={color}
          backgroundColor={appColors.e0e0e0}
          isUnlocked={Boolean(step.is_unloacked)}
        />
      </View>
      {isLast && (
        <View style={[styles.words, { marginLeft: gap, width: dimensions.fullWidth - 30 - (count === 1 ? 74 : 104) }]}>
          {step.is_unloacked ? [code, hint] : [hint, code]}
        </View>
      )}
    </>
  );
};

const styles = StyleSheet.create({
  stacked: { position: 'absolute', top: (50 - RING) / 2 },
  words: { gap: 2 },
});
