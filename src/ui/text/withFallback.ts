import type { TextStyle } from 'react-native';

/** Phones have fallback fonts of their own, and use them in the right weight. */
export const withFallback = (fontFamily?: string): TextStyle => ({ fontFamily });
