import { useSyncExternalStore } from 'react';
import { appState } from '@/platform/appState';

const minute = 60_000;
export const startOfMinute = () => Math.floor(Date.now() / minute) * minute;

/** All listeners share one timer. */
const listeners = new Set<() => void>();
let timer: ReturnType<typeof setTimeout> | undefined;
const untilNextMinute = () => minute - (Date.now() % minute);
const tick = () => {
  clearTimeout(timer);
  timer = setTimeout(tick, untilNextMinute());
  for (const listener of [...listeners]) listener();
};
// While an Android phone sleeps, its timers stand still, so the next minute would come too late.
appState.listen((state) => {
  if (state === 'active' && timer) tick();
});

/**
 * Calls the listener at the start of each minute, and when the guest returns to the app, until the returned function is
 * called.
 */
export const onEachMinute = (listener: () => void) => {
  listeners.add(listener);
  if (!timer) timer = setTimeout(tick, untilNextMinute());
  return () => {
    listeners.delete(listener);
    if (listeners.size > 0) return;
    clearTimeout(timer);
    timer = undefined;
  };
};

/**
 * Returns the start of the current minute, and re-renders the component every minute. Pass this time to other functions
 * as an argument. The React compiler caches their results until an argument changes, so the result of a function that
 * reads the clock itself would become outdated.
 */
export const useNow = () => new Date(useSyncExternalStore(onEachMinute, startOfMinute));
