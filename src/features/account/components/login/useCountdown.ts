import { useEffect, useState } from 'react';

/**
 * Counts down in seconds. The countdown is over when `left` is negative, one second after 0. It uses the clock, because
 * timers stop while the guest reads the text message in another app.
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
