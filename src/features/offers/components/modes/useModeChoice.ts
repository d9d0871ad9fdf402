import { useEffect, useEffectEvent, useState } from 'react';
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import type { OutletOffer } from '@/constants/records/offer';
import type { OrderingModeTab } from '@/constants/records/outlet';
import { useAppSelector } from '@/store/hooks';
import { selectModeToOrderIn, selectOrderingModeTabs } from '@/store/slices/applicationState';

const SLIDE_MS = 375;
/** How long to show a skeleton after a press. If the list changed at once, guests might not notice. */
const SKELETON_MS = 100;

export interface ModeTabViewProps {
  /** Whether the screen with the list is in front. */
  isFocused: boolean;
  /** Called with true to show a skeleton instead of the list, and with false to show the list again. */
  setIsLoading: (isLoading: boolean) => void;
}

interface Choice extends ModeTabViewProps {
  segmentWidth: number;
  /** The unfiltered list. */
  all: OutletOffer[];
  filter: (activeTab: OrderingModeTab) => void;
}

/**
 * Lets the guest choose the ordering mode of a list of offers. The choice starts with the mode that is selected in the
 * app, and returns to it on every visit. It doesn't change the mode in the app.
 */
export const useModeChoice = ({ isFocused, setIsLoading, segmentWidth, all, filter }: Choice) => {
  const tabs = useAppSelector(selectOrderingModeTabs);
  const listed = Object.values(tabs).filter(({ isStatic }) => !isStatic);
  const appMode = useAppSelector(selectModeToOrderIn)?.key;

  const resetKey = `${appMode} ${isFocused}`;
  const [choice, setChoice] = useState({ resetKey, key: appMode });
  if (choice.resetKey !== resetKey) setChoice({ resetKey, key: appMode });
  const activeIndex = listed.findIndex(({ key }) => key === choice.key);

  // Filter the list again when it has been reloaded, because a new list is for the mode selected in the app. Also
  // filter it when the choice has been reset, because it still shows the previous choice.
  const showChosen = useEffectEvent(() => {
    const mode = listed[activeIndex];
    if (mode && isFocused && all.length > 0) filter(mode);
  });
  useEffect(() => showChosen(), [all, resetKey]);

  const offset = useSharedValue(0);
  useEffect(() => {
    const target = Math.max(0, activeIndex) * segmentWidth;
    offset.set(withTiming(target, { duration: SLIDE_MS, easing: Easing.elastic(1) }));
  }, [activeIndex, segmentWidth, offset]);
  const sliding = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));

  const onPress = (mode: OrderingModeTab) => {
    setIsLoading(true);
    setChoice({ resetKey, key: mode.key });
    filter(mode);
    setTimeout(() => setIsLoading(false), SKELETON_MS);
  };
  return { listed, activeIndex, sliding, onPress };
};
