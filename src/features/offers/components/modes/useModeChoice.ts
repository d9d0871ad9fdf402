import { useEffect, useEffectEvent, useState } from 'react';
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import type { OutletOffer } from '@/constants/records/offer';
import type { OrderingModeTab } from '@/constants/records/outlet';
import { useAppSelector } from '@/store/hooks';
import { selectModeToOrderIn, selectOrderingModeTabs } from '@/store/slices/applicationState';

const SLIDE_MS = 375;
/** The host draws its sketch for so long after a filter: a list that changes at once looks as if nothing had happened. */
const SKETCH_MS = 100;

export interface ModeTabViewProps {
  /** The screen that shows the list is in front. */
  isFocused: boolean;
  /** While it is set, the host draws a sketch of its list. */
  setIsLoading: (isLoading: boolean) => void;
}

interface Choice extends ModeTabViewProps {
  segmentWidth: number;
  /** What it chooses from. */
  all: OutletOffer[];
  filter: (activeTab: OrderingModeTab) => void;
}

/**
 * Which ordering mode a list of offers shows. It starts from the app's own mode, which a choice here leaves alone, and
 * goes back to it with every visit.
 */
export const useModeChoice = ({ isFocused, setIsLoading, segmentWidth, all, filter }: Choice) => {
  const tabs = useAppSelector(selectOrderingModeTabs);
  const listed = Object.values(tabs).filter(({ isStatic }) => !isStatic);
  const appMode = useAppSelector(selectModeToOrderIn)?.key;

  const occasion = `${appMode} ${isFocused}`;
  const [choice, setChoice] = useState({ occasion, key: appMode });
  if (choice.occasion !== occasion) setChoice({ occasion, key: appMode });
  const activeIndex = listed.findIndex(({ key }) => key === choice.key);

  // A list that arrives after a choice is that of the app's mode; one that stays over a visit, or over a change of the
  // app's mode, is that of the last choice.
  const showChosen = useEffectEvent(() => {
    const mode = listed[activeIndex];
    if (mode && isFocused && all.length > 0) filter(mode);
  });
  useEffect(() => showChosen(), [all, occasion]);

  const offset = useSharedValue(0);
  useEffect(() => {
    const target = Math.max(0, activeIndex) * segmentWidth;
    offset.set(withTiming(target, { duration: SLIDE_MS, easing: Easing.elastic(1) }));
  }, [activeIndex, segmentWidth, offset]);
  const sliding = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));

  const onPress = (mode: OrderingModeTab) => {
    setIsLoading(true);
    setChoice({ occasion, key: mode.key });
    filter(mode);
    setTimeout(() => setIsLoading(false), SKETCH_MS);
  };
  return { listed, activeIndex, sliding, onPress };
};
