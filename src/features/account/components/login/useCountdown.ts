import { useEffect, useState } from 'react';

/**
 * Counts seconds down to 0 and ends a second later, when `left` is below it. It goes by the clock: timers stand still
 * while the guest reads the message in another app.
 */
export const useCountdown = (seconds: number) => {
  const [startedAt, setStartedAt] = useState<number | null>(Date.now);
  const [left, setLeft] = useState(seconds);
  const isRunning = startedAt !== null && left >= 0;

  useEffect(() => {
    if (!isRunning) return;
    const tick = () => setLeft(Math.max(-1, seconds - Math.round((Date.now() - startedAt) / 1000)));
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
    end: () => setLeft(-1),
  };
};
