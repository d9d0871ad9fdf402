import type { SharedValue } from 'react-native-reanimated';

export type ScrollOffset = SharedValue<number>;

/** The scroll distance over which the header changes. */
const HEADER_CHANGE = 35;

/** 0 at the top of the list, 1 once the header has changed. */
export const progressAt = (offset: ScrollOffset) => {
  'worklet';
  return Math.min(1, Math.max(0, offset.get() / HEADER_CHANGE));
};

/** Returns the `translateX` that moves an invisible element off the screen, because it would still receive touches. */
export const offscreenUnless = (isShown: boolean) => {
  'worklet';
  return isShown ? 0 : -5000;
};
