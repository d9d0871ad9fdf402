import { useSyncExternalStore } from 'react';

const minute = 60_000;
export const startOfMinute = () => Math.floor(Date.now() / minute) * minute;

/** One timer for all who watch the clock, set anew at each full minute. */
const listeners = new Set<() => void>();
let timer: ReturnType<typeof setTimeout> | undefined;
const tick = () => {
  timer = setTimeout(tick, minute - (Date.now() % minute));
  for (const listener of [...listeners]) listener();
};

/** Calls back at each full minute, until the returned function is called. */
export const onEachMinute = (listener: () => void) => {
  listeners.add(listener);
  if (!timer) timer = setTimeout(tick, minute - (Date.now() % minute));
  return () => {
    listeners.delete(listener);
    if (listeners.size > 0) return;
    clearTimeout(timer);
    timer = undefined;
  };
};

/**
 * The present minute, for whatever depends on opening hours. Pass it on to the rules: React keeps a rule's answer
 * until one of its arguments changes, so a rule that looked at the clock by itself would never change its mind.
 */
export const useNow = () => new Date(useSyncExternalStore(onEachMinute, startOfMinute));
