import type { PressableProps } from 'react-native';

/** Phones enlarge what can be touched by themselves. */
export const TouchArea = (_: { hitSlop: PressableProps['hitSlop'] }) => null;
