import { useEffect, useRef } from 'react';

export type Direction = 'decrement' | 'increment';

/** Presses that follow each other this quickly count as one. */
const BURST_MS = 100;

/** The last press, until its step has been reported. On a busy phone, that can take seconds. */
let pendingPress: symbol | undefined;
export const isStepPending = () => pendingPress !== undefined;

/** Reports quick presses as a single step, in the direction of the last press. */
export const useDebouncedSteps = (onQuantityUpdate: (direction: Direction) => void) => {
  const replaceableTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // After a render, the guest may see a new quantity. Their next press is then a separate step, so it must not replace
  // the timer that is still running.
  useEffect(() => {
    replaceableTimer.current = undefined;
  });
  return (direction: Direction) => {
    const press = Symbol();
    pendingPress = press;
    const reportStep = () => {
      if (pendingPress === press) pendingPress = undefined;
      onQuantityUpdate(direction);
    };
    requestAnimationFrame(() => {
      clearTimeout(replaceableTimer.current);
      replaceableTimer.current = setTimeout(reportStep, BURST_MS);
    });
  };
};
