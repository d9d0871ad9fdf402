import { useEffect } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { appColors } from '@/ui/tokens/colors';

/** While an outlet or an ordering mode loads, the colour may change several times. Only the final colour is shown. */
const DEBOUNCE_MS = 150;

/** Returns the colour of the top of home. Fades to `headerColor` whenever that changes. */
export const useHomeColour = (headerColor: string) => {
  const colour = useSharedValue<string>(appColors.cFCFAF6);
  useEffect(() => {
    const timer = setTimeout(() => colour.set(withTiming(headerColor, { duration: 300 })), DEBOUNCE_MS);
    return () => clearTimeout(timer);
  }, [headerColor, colour]);
  return colour;
};
