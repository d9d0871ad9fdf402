import { useEffect, useEffectEvent, useState } from 'react';
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import type { OutletOffer } from '@/constants/records/offer';
import type { OrderingModeTab } from '@/constants/records/outlet';
import { useAppSelector } from '@/store/hooks';
import { selectModeToOrderIn, selectOrderingModeTabs } from '@/store/slices/applicationState';
import { useOnChange } from '@/ui/useOnChange';

const SLIDE_MS = 375;
/** How long to show a skeleton after a press. If the list changed at once, guests might not notice. */
const SKELETON_MS = 100;

export interface ModeTabViewProps {
  /** Whether the screen with the list is in front. */
  isFocused: boolean;
  /**
   * Called with true to show a skeleton instead of the list, and with false to show the list again. Without it, the list
   * stays visible while it is being filtered.
   */
  setIsLoading?: (isLoading: boolean) => void;
}

interface ModeChoiceOptions extends ModeTabViewProps {
  segmentWidth: number;
  /** The offers for all ordering modes. */
  allOffers: OutletOffer[];
  /** Filters the list on screen by this mode. */
  filter: (mode: OrderingModeTab) => void;
}

/** Slides the highlight to the active segment. */
const useSlidingHighlight = (activeIndex: number, segmentWidth: number) => {
  const offset = useSharedValue(0);
  useEffect(() => {
    const target = Math.max(0, activeIndex) * segmentWidth;
    offset.set(withTiming(target, { duration: SLIDE_MS, easing: Easing.elastic(1) }));
  }, [activeIndex, segmentWidth, offset]);
  return useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));
};

/**
 * Lets the guest choose the ordering mode of a list of offers. The choice starts with the mode that is selected in the
 * app, and returns to it on every visit. It doesn't change the mode in the app.
 */
export const useModeChoice = ({ isFocused, setIsLoading, segmentWidth, allOffers, filter }: ModeChoiceOptions) => {
  const tabs = useAppSelector(selectOrderingModeTabs);
  const modes = Object.values(tabs).filter(({ isStatic }) => !isStatic);
  const appModeKey = useAppSelector(selectModeToOrderIn)?.key;

  const [chosenKey, setChosenKey] = useState(appModeKey);
  const resetTrigger = `${appModeKey} ${isFocused}`;
  useOnChange(resetTrigger, () => setChosenKey(appModeKey));
  const activeIndex = modes.findIndex(({ key }) => key === chosenKey);
  const slidingStyle = useSlidingHighlight(activeIndex, segmentWidth);

  // Filter the list again after it has been reloaded, because a new list is for the mode selected in the app. Also
  // filter it after the choice has been reset, because the list still shows the offers for the previous choice.
  const filterAgain = useEffectEvent(() => {
    const mode = modes[activeIndex];
    if (mode && isFocused && allOffers.length > 0) filter(mode);
  });
  useEffect(() => filterAgain(), [allOffers, resetTrigger]);

  const onPress = (mode: OrderingModeTab) => {
    setIsLoading?.(true);
    setChosenKey(mode.key);
    filter(mode);
    setTimeout(() => setIsLoading?.(false), SKELETON_MS);
  };
  return { modes, activeIndex, slidingStyle, onPress };
};
