import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DELIVERY_MODE } from '@/constants/appConstants';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectKeyToOrderIn } from '@/store/slices/applicationState';
import { selectCartItems } from '@/store/slices/cartState';
import { selectActiveCategoryId } from '@/store/slices/categoriesState';
import { selectApplicableOffers } from '@/store/slices/offerState';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { askForSteps, buildSteps } from '../actions/offerProgress';
import { coversCategory } from '../rules/offerProgress';
import { ConfettiEffect } from './progress/ConfettiEffect';
import { OfferStep } from './progress/OfferStep';

const CONFETTI_MS = 2000;

/** Keeps the steps up to date, and tells while one that was just unlocked is celebrated. */
const useSteps = (cartTotal: number) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const cartItems = useAppSelector(selectCartItems);
  const suggestions = useAppSelector((state) => state.offerState.suggestedOffer);
  const [isCelebrating, setIsCelebrating] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const celebrate = () => {
    setIsCelebrating(true);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setIsCelebrating(false), CONFETTI_MS);
  };
  const build = useEffectEvent(() => {
    void dispatch(buildSteps(cartTotal)).then((isNew) => isNew && celebrate());
  });
  // The cart that lies over the category asks by itself, for all that is in it.
  useEffect(() => {
    if (isFocused) dispatch(askForSteps());
  }, [dispatch, cartItems, isFocused]);
  useEffect(() => build(), [cartItems, suggestions]);
  useEffect(() => () => clearTimeout(timer.current), []);
  return { isCelebrating, setIsCelebrating };
};

interface OfferSuggestionViewProps {
  cartTotal: number;
  /** What the guest has just pressed may still lie there. */
  hasRoom: boolean;
}

/** How far the cart is from the next offer, above the cart bar of a category. */
export const OfferSuggestionView = ({ cartTotal, hasRoom }: OfferSuggestionViewProps) => {
  const { isCelebrating, setIsCelebrating } = useSteps(cartTotal);
  const steps = useAppSelector(selectApplicableOffers);
  const activeCategoryId = useAppSelector(selectActiveCategoryId);
  const isDelivery = useAppSelector(selectKeyToOrderIn) === DELIVERY_MODE;
  const hasSuggestions = useAppSelector((state) => state.offerState.suggestedOffer.length > 0);
  if (!hasRoom || steps.length === 0 || !(hasSuggestions || isDelivery)) return null;

  const areAllUnlocked = Boolean(steps.at(-1)?.is_unloacked);
  return (
    <>
      {isCelebrating && <ConfettiEffect setShowAnimation={setIsCelebrating} />}
      <View style={styles.card} aria-live="polite">
        {steps.map(
          (step, place) =>
            coversCategory(step, activeCategoryId) && (
              <OfferStep
                key={step.offer_id ?? ''}
                step={step}
                place={place}
                count={steps.length}
                cartTotal={cartTotal}
                isAlone={areAllUnlocked}
              />
            ),
        )}
      </View>
    </>
  );
};

/** So much of it lies behind the cart bar. */
const BEHIND_BAR = 30;

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    width: dimensions.fullWidth - 30,
    height: 50 + BEHIND_BAR,
    marginBottom: -BEHIND_BAR,
    paddingLeft: 8,
    paddingBottom: BEHIND_BAR,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    borderCurve: 'continuous',
    backgroundColor: appColors.cfff,
    boxShadow: '0 -1px 8px rgba(0, 0, 0, 0.14)',
  },
});
