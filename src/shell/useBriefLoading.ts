import { useEffect, useState } from 'react';
import { optionalTimeout } from './waitAtMost';

/**
 * Returns `isLoading`, but only for the first two seconds, or for `timeout` milliseconds. Use it to show a skeleton in
 * place of something that the guest can do without.
 */
export const useBriefLoading = (isLoading: boolean, timeout = optionalTimeout) => {
  const [isOverdue, setIsOverdue] = useState(false);
  // Reset this, so that the skeleton can appear again the next time something loads.
  if (!isLoading && isOverdue) setIsOverdue(false);
  useEffect(() => {
    if (!isLoading) return;
    const timer = setTimeout(() => setIsOverdue(true), timeout);
    return () => clearTimeout(timer);
  }, [isLoading, timeout]);
  return isLoading && !isOverdue;
};
