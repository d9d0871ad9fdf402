import type { TextStyle } from 'react-native';
import { fallbackFonts } from '@/platform/fallbackFonts.web';

const weights = { Light: 300, Medium: 500, SemiBold: 600, Bold: 700, BoldItalic: 700, Black: 900 } as const;
const isWeight = (name?: string): name is keyof typeof weights => name !== undefined && name in weights;

/**
 * Letters that a font lacks, such as ₹ or those of Hindi, come from plain fonts and not from the browser's serif one.
 * Each of the app's faces is a family of its own, so that only these letters need the weight: the page says that no
 * letters are made bold by smearing them.
 */
export const withFallback = (fontFamily = ''): TextStyle => {
  const weight = fontFamily.split('-')[1];
  return {
    fontFamily: `${fontFamily}, ${fallbackFonts}`,
    fontWeight: isWeight(weight) ? weights[weight] : 400,
  };
};
