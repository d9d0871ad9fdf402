import { StyleSheet, View } from 'react-native';
import type { ApplicableOffer } from '@/constants/records/offer';
import { useAppSelector } from '@/store/hooks';
import { selectBrandColor } from '@/store/slices/applicationState';
import { selectCartItems } from '@/store/slices/cartState';
import { selectActiveCategoryId } from '@/store/slices/categoriesState';
import { AppText } from '@/ui/text/AppText';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { calculateCurrentValue, calculateEndValue, coversCategory } from '../../rules/offerProgress';
import { CircularProgressBar } from './CircularProgressBar';

const savingOf = ({ offer_id, max_discount_amount }: ApplicableOffer) => {
  if (offer_id === undefined) return 'Apply coupon to get free delivery';
  return max_discount_amount ? `Apply coupon to save upto ${max_discount_amount}` : 'Apply coupon to get this offer';
};

/** Shows the coupon code, and what it saves or how to unlock it. */
const StepTexts = ({ step }: { step: ApplicableOffer }) => {
  const isUnlocked = Boolean(step.is_unloacked);
  const code = (
    <AppText type="bold" numberOfLines={1} color={appColors.crgba087}>
      {isUnlocked ? `Unloacked "${step.coupon_code}"` : `with "${step.coupon_code}"`}
    </AppText>
  );
  const hint = (
    <AppText type="engsemibold" size={12} numberOfLines={1} color={appColors.c7c7f8b}>
      {isUnlocked ? savingOf(step) : step.messages?.[0]}
    </AppText>
  );
  return (
    <>
      {isUnlocked ? code : hint}
      {isUnlocked ? hint : code}
    </>
  );
};

interface StepsCardProps {
  /** All steps are unlocked, except perhaps the last one. */
  steps: ApplicableOffer[];
  cartTotal: number;
}

/** Shows rings for the steps towards offers, and describes the last step. Leaves out steps for other categories. */
export const StepsCard = ({ steps, cartTotal }: StepsCardProps) => {
  const color = useAppSelector(selectBrandColor);
  const cartItems = useAppSelector(selectCartItems);
  const categoryId = useAppSelector(selectActiveCategoryId);

  const lastStep = steps.at(-1);
  // Once all steps are unlocked, only the last one keeps its ring.
  const stepsWithRing = lastStep?.is_unloacked ? [lastStep] : steps;
  const extraRings = stepsWithRing.length - 1;
  const textPosition = {
    // The card's padding makes room for the first ring. Each extra ring moves the text to the right.
    marginLeft: extraRings > 0 ? extraRings * SHIFT_PER_EXTRA_RING : MARGIN,
    width: CARD_WIDTH - (steps.length > 1 ? SPACE_BESIDE_TEXTS.severalSteps : SPACE_BESIDE_TEXTS.oneStep),
  };
  return (
    <View style={styles.card} aria-live="polite">
      {stepsWithRing.map(
        (step, index) =>
          coversCategory(step, categoryId) && (
            <View key={step.offer_id ?? ''} style={[styles.ring, { left: RING_LEFT[index] ?? LAST_RING_LEFT }]}>
              <CircularProgressBar
                size={RING}
                strokeWidth={6}
                startValue={0}
                endValue={calculateEndValue(step, { cartItems, cartTotal })}
                currentValue={calculateCurrentValue(step, { cartItems, cartTotal })}
                duration={1000}
                color={color}
                backgroundColor={appColors.e0e0e0}
                isUnlocked={Boolean(step.is_unloacked)}
              />
            </View>
          ),
      )}
      {lastStep && coversCategory(lastStep, categoryId) && (
        <View style={[styles.texts, textPosition]}>
          <StepTexts step={lastStep} />
        </View>
      )}
    </View>
  );
};

const CARD_WIDTH = dimensions.fullWidth - 30;
const VISIBLE_HEIGHT = 50;
/** How much of the card is hidden behind the cart bar. */
const BEHIND_BAR = 30;

const RING = 37;
const MARGIN = 8;
/** The left edges of the first three rings. Each ring overlaps the one before it. */
const RING_LEFT = [MARGIN, 23, 39];
const LAST_RING_LEFT = 53;
const SHIFT_PER_EXTRA_RING = dimensions.fullWidth * 0.04;
const SPACE_BESIDE_TEXTS = { oneStep: 74, severalSteps: 104 };

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    width: CARD_WIDTH,
    height: VISIBLE_HEIGHT + BEHIND_BAR,
    marginBottom: -BEHIND_BAR,
    paddingLeft: MARGIN + RING,
    paddingBottom: BEHIND_BAR,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    borderCurve: 'continuous',
    backgroundColor: appColors.cfff,
    boxShadow: '0 -1px 8px rgba(0, 0, 0, 0.14)',
  },
  ring: { position: 'absolute', top: (VISIBLE_HEIGHT - RING) / 2 },
  texts: { gap: 2 },
});
