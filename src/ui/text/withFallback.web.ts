import type { TextStyle } from 'react-native';
import { fallbackFonts } from '@/platform/fallbackFonts.web';

const weights = { Light: 300, Medium: 500, SemiBold: 600, Bold: 700, BoldItalic: 700, Black: 900 } as const;
const isWeight = (name?: string): name is keyof typeof weights => name !== undefined && name in weights;

/**
 * Draws characters that the app's fonts lack, such as ₹ or Hindi letters, in a plain font instead of the browser's
 * serif one. Only these characters need the weight, because each weight of the app's own fonts is a separate family.
 * The browser doesn't make the app's fonts even bolder, because `font-synthesis` is off.
 */
export const withFallback = (fontFamily = ''): TextStyle => {
  const weight = fontFamily.split('-')[1];
  return {
    fontFamily: `${fontFamily}, ${fallbackFonts}`,
    fontWeight: isWeight(weight) ? weights[weight] : 400,
  };
};
