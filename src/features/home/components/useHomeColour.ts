import { useEffect } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { appColors } from '@/ui/tokens/colors';

/** Colours come and go quickly while an outlet or a mode is loaded: only the last one is faded in. */
const SETTLING_MS = 150;

export const useHomeColour = (headerColor: string) => {
  const colour = useSharedValue<string>(appColors.cFCFAF6);
  useEffect(() => {
    const timer = setTimeout(() => colour.set(withTiming(headerColor, { duration: 300 })), SETTLING_MS);
    return () => clearTimeout(timer);
  }, [headerColor, colour]);
  return colour;
};
