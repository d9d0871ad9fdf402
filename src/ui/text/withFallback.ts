import type { TextStyle } from 'react-native';

/** Phones fill in letters that a font lacks by themselves, as bold as the font says it is. */
export const withFallback = (fontFamily?: string): TextStyle => ({ fontFamily });
