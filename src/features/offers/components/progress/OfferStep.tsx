import { StyleSheet, View } from 'react-native';
import type { ApplicableOffer } from '@/constants/records/offer';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { selectCartItems } from '@/store/slices/cartState';
import { AppText, type AppTextProps } from '@/ui/text/AppText';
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
/** Left offsets of the second, third and later rings. Each ring overlaps the one before it. */
const STACKED_LEFT = [23, 39, 53];
/** The captions are narrower if there are several steps, because the stacked rings need more room. */
const textWidthFor = (stepCount: number) => dimensions.fullWidth - 30 - (stepCount === 1 ? 74 : 104);

const Code = (props: AppTextProps) => <AppText type="bold" numberOfLines={1} color={appColors.crgba087} {...props} />;
const Hint = (props: AppTextProps) => (
  <AppText type="engsemibold" size={12} numberOfLines={1} color={appColors.c7c7f8b} {...props} />
);

const savingOf = ({ offer_id, max_discount_amount }: ApplicableOffer) => {
  if (offer_id === undefined) return 'Apply coupon to get free delivery';
  return max_discount_amount ? `Apply coupon to save upto ${max_discount_amount}` : 'Apply coupon to get this offer';
};

const StepTexts = ({ step }: { step: ApplicableOffer }) =>
  step.is_unloacked ? (
    <>
      <Code>{`Unloacked "${step.coupon_code}"`}</Code>
      <Hint>{savingOf(step)}</Hint>
    </>
  ) : (
    <>
      <Hint>{step.messages?.[0]}</Hint>
      <Code>{`with "${step.coupon_code}"`}</Code>
    </>
  );

/** Shows the progress towards an offer as a ring. The last step also has a caption. */
export const OfferStep = ({ step, index, count, cartTotal, areAllUnlocked }: OfferStepProps) => {
  const color = useAppSelector(selectBrandColor);
  const cartItems = useAppSelector(selectCartItems);
  const isLast = index === count - 1;
  if (areAllUnlocked && !isLast) return null;

  const cart = { cartItems, cartTotal };
  const isStacked = index > 0 && !areAllUnlocked;
  const textPosition = {
    marginLeft: isStacked ? dimensions.fullWidth * 0.04 * index : 8,
    width: textWidthFor(count),
  };
  return (
    <>
      <View style={isStacked && [styles.stacked, { left: STACKED_LEFT[index - 1] ?? STACKED_LEFT.at(-1) }]}>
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
        <View style={[styles.words, textPosition]}>
          <StepTexts step={step} />
        </View>
      )}
    </>
  );
};

const styles = StyleSheet.create({
  stacked: { position: 'absolute', top: (50 - RING) / 2 },
  words: { gap: 2 },
});
