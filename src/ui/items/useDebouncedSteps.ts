import { useEffect, useRef } from 'react';

export type Direction = 'decrement' | 'increment';

const BURST_MS = 100;
const ONE_FRAME_MS = 50;

let lastPress = -Infinity;

/** True if the last press was so recent that its step may not have been reported yet. */
export const isStepPending = () => performance.now() - lastPress < BURST_MS + ONE_FRAME_MS;

/**
 * Reports quick presses as one step, in the direction of the last one. After a re-render, the next press no longer
 * replaces the previous one, so that no step is lost if the quantity changes between the two.
 */
export const useDebouncedSteps = (onQuantityUpdate: (direction: Direction) => void) => {
  const pending = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    pending.current = undefined;
  });
  return (direction: Direction) => {
    lastPress = performance.now();
    requestAnimationFrame(() => {
      clearTimeout(pending.current);
      pending.current = setTimeout(() => onQuantityUpdate(direction), BURST_MS);
    });
  };
};
