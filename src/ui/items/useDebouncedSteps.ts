import { useEffect, useRef } from 'react';

export type Direction = 'decrement' | 'increment';

/** Presses that follow each other this quickly count as one. */
const BURST_MS = 100;
/** On slow phones, the next animation frame may take this long. */
const LONGEST_FRAME_MS = 50;

let lastPressAt = -Infinity;

/** True if the last press was so recent that its step may not have been reported yet. */
export const isStepPending = () => performance.now() - lastPressAt < BURST_MS + LONGEST_FRAME_MS;

/** Reports quick presses as a single step, in the direction of the last press. */
export const useDebouncedSteps = (onQuantityUpdate: (direction: Direction) => void) => {
  const replaceableTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // After a render, the guest may see a new quantity. Their next press is then a separate step, so it must not replace
  // the timer that is still running.
  useEffect(() => {
    replaceableTimer.current = undefined;
  });
  return (direction: Direction) => {
    lastPressAt = performance.now();
    requestAnimationFrame(() => {
      clearTimeout(replaceableTimer.current);
      replaceableTimer.current = setTimeout(() => onQuantityUpdate(direction), BURST_MS);
    });
  };
};
