import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DELIVERY_MODE } from '@/constants/appConstants';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectModeKeyToOrderIn } from '@/store/slices/applicationState';
import { selectCartItems } from '@/store/slices/cartState';
import { selectActiveCategoryId } from '@/store/slices/categoriesState';
import { selectApplicableOffers } from '@/store/slices/offerState';
import { appColors } from '@/ui/tokens/colors';
import { dimensions } from '@/ui/tokens/dimensions';
import { fetchCategorySuggestions, updateOfferProgress } from '../actions/offerProgress';
import { coversCategory } from '../rules/offerProgress';
import { ConfettiEffect } from './progress/ConfettiEffect';
import { OfferStep } from './progress/OfferStep';

const CONFETTI_MS = 2000;

/** Keeps the steps up to date. `isCelebrating` is true for a moment after a step has been unlocked. */
const useSteps = (cartTotal: number) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const cartItems = useAppSelector(selectCartItems);
  const suggestions = useAppSelector((state) => state.offerState.suggestedOffer);
  const [isCelebrating, setIsCelebrating] = useState(false);
  const confettiTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const celebrate = () => {
    setIsCelebrating(true);
    clearTimeout(confettiTimer.current);
    confettiTimer.current = setTimeout(() => setIsCelebrating(false), CONFETTI_MS);
  };
  const updateSteps = useEffectEvent(() => {
    void dispatch(updateOfferProgress(cartTotal)).then((isNewlyUnlocked) => {
      if (isNewlyUnlocked) celebrate();
    });
  });
  // While the cart screen is open, don't load suggestions for the category, because they would replace those for the
  // whole cart.
  useEffect(() => {
    if (isFocused) dispatch(fetchCategorySuggestions());
  }, [dispatch, cartItems, isFocused]);
  useEffect(() => updateSteps(), [cartItems, suggestions]);
  useEffect(() => () => clearTimeout(confettiTimer.current), []);
  return { isCelebrating, setIsCelebrating };
};

interface OfferSuggestionViewProps {
  cartTotal: number;
  /** Whether the space above the cart bar is free. */
  hasRoom: boolean;
}

/** Shows how much is missing for the next offer, above the cart bar on the category screen. */
export const OfferSuggestionView = ({ cartTotal, hasRoom }: OfferSuggestionViewProps) => {
  const { isCelebrating, setIsCelebrating } = useSteps(cartTotal);
  const steps = useAppSelector(selectApplicableOffers);
  const activeCategoryId = useAppSelector(selectActiveCategoryId);
  const isDelivery = useAppSelector(selectModeKeyToOrderIn) === DELIVERY_MODE;
  const hasSuggestions = useAppSelector((state) => state.offerState.suggestedOffer.length > 0);
  if (!hasRoom || steps.length === 0 || !(hasSuggestions || isDelivery)) return null;

  const areAllUnlocked = Boolean(steps.at(-1)?.is_unloacked);
  return (
    <>
      {isCelebrating && <ConfettiEffect setShowAnimation={setIsCelebrating} />}
      <View style={styles.card} aria-live="polite">
        {steps.map(
          (step, index) =>
            coversCategory(step, activeCategoryId) && (
              <OfferStep
                key={step.offer_id ?? ''}
                step={step}
                index={index}
                count={steps.length}
                cartTotal={cartTotal}
                areAllUnlocked={areAllUnlocked}
              />
            ),
        )}
      </View>
    </>
  );
};

/** How much of the card is hidden behind the cart bar. */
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
