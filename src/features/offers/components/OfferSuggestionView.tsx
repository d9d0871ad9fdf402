import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { DELIVERY_MODE } from '@/constants/appConstants';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectModeKeyToOrderIn } from '@/store/slices/applicationState';
import { selectCartItems } from '@/store/slices/cartState';
import { selectApplicableOffers } from '@/store/slices/offerState';
import { fetchCategorySuggestions, updateOfferProgress } from '../actions/offerProgress';
import { ConfettiEffect } from './progress/ConfettiEffect';
import { StepsCard } from './progress/StepsCard';

const CONFETTI_MS = 2000;

/** Shows confetti for a moment after each call of `celebrate`. */
const useConfetti = () => {
  const [isCelebrating, setIsCelebrating] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const celebrate = () => {
    setIsCelebrating(true);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setIsCelebrating(false), CONFETTI_MS);
  };
  return { isCelebrating, setIsCelebrating, celebrate };
};

/** Updates the guest's progress towards offers whenever the cart or the server's suggestions change. */
const useStepUpdates = (cartTotal: number, onUnlock: () => void) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const cartItems = useAppSelector(selectCartItems);
  const suggestions = useAppSelector((state) => state.offerState.suggestedOffer);

  // While the cart screen is open, don't load suggestions for the category, because they would replace those for the
  // whole cart.
  useEffect(() => {
    if (isFocused) dispatch(fetchCategorySuggestions());
  }, [dispatch, cartItems, isFocused]);

  const updateSteps = useEffectEvent(() => {
    void dispatch(updateOfferProgress(cartTotal)).then((isNewlyUnlocked) => {
      if (isNewlyUnlocked) onUnlock();
    });
  });
  useEffect(() => updateSteps(), [cartItems, suggestions]);
};

interface OfferSuggestionViewProps {
  cartTotal: number;
  /** Whether the space above the cart bar is free. */
  hasRoom: boolean;
}

/** Shows how much is missing for the next offer, above the cart bar on the category screen. */
export const OfferSuggestionView = ({ cartTotal, hasRoom }: OfferSuggestionViewProps) => {
  const { isCelebrating, setIsCelebrating, celebrate } = useConfetti();
  useStepUpdates(cartTotal, celebrate);

  const steps = useAppSelector(selectApplicableOffers);
  const isDelivery = useAppSelector(selectModeKeyToOrderIn) === DELIVERY_MODE;
  const hasSuggestions = useAppSelector((state) => state.offerState.suggestedOffer.length > 0);
  // If the guest switches the ordering mode, the store keeps the step towards free delivery until the cart changes.
  const areStepsOutdated = !hasSuggestions && !isDelivery;
  if (!hasRoom || steps.length === 0 || areStepsOutdated) return null;

  return (
    <>
      {isCelebrating && <ConfettiEffect setShowAnimation={setIsCelebrating} />}
      <StepsCard steps={steps} cartTotal={cartTotal} />
    </>
  );
};
