import { useEffect, useRef } from 'react';

export type Direction = 'decrement' | 'increment';

const BURST_MS = 100;
const ONE_FRAME_MS = 50;

let lastPress = -Infinity;

/** The guest has pressed, but nobody has been told of it yet. */
export const isStepPending = () => performance.now() - lastPress < BURST_MS + ONE_FRAME_MS;

/**
 * Presses in quick succession count as one step, in the direction of the last. Each drawing of the stepper begins a new
 * burst and lets the step of the one before go ahead, so that no step is lost when the count changes between two presses.
 */
export const useSteps = (onQuantityUpdate: (direction: Direction) => void) => {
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
