import { useEffect, useState } from 'react';

/** The value of `left` once the countdown is over, one second after 0. */
const OVER = -1;

/**
 * Counts down in seconds, until `left` is negative. Uses the clock, because timers stop while the guest reads the text
 * message in another app.
 */
export const useCountdown = (seconds: number) => {
  const [startedAt, setStartedAt] = useState<number | null>(Date.now);
  const [left, setLeft] = useState(seconds);
  const isRunning = startedAt !== null && left > OVER;

  useEffect(() => {
    if (!isRunning) return;
    const tick = () => setLeft(Math.max(OVER, seconds - Math.round((Date.now() - startedAt) / 1000)));
    const timer = setInterval(tick, 1000);
    return () => clearInterval(timer);
  }, [isRunning, seconds, startedAt]);

  return {
    left,
    restart: () => {
      setStartedAt(Date.now());
      setLeft(seconds);
    },
    stop: () => setStartedAt(null),
    end: () => setLeft(OVER),
  };
};
