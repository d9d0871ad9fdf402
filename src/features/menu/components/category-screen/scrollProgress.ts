import type { SharedValue } from 'react-native-reanimated';

/** How far the list has scrolled. */
export type ScrollOffset = SharedValue<number>;

/** The header has changed to its narrow form after so many points. */
const HEADER_CHANGE = 35;

/** 0 with the list at its top, 1 once the header has changed. */
export const progressAt = (offset: ScrollOffset) => {
  'worklet';
  return Math.min(1, Math.max(0, offset.get() / HEADER_CHANGE));
};

/** What is faded out would still catch touches: it waits out of the way instead. */
export const awayUnless = (isShown: boolean) => {
  'worklet';
  return isShown ? 0 : -5000;
};
