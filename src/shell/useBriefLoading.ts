import { useEffect, useState } from 'react';
import { optionalTimeout } from './waitAtMost';

/**
 * Returns `isLoading`, but by default only for the first two seconds. Use it to show a skeleton in place of something that the
 * guest can do without.
 */
export const useBriefLoading = (isLoading: boolean, timeout = optionalTimeout) => {
  const [isOverdue, setIsOverdue] = useState(false);
  if (!isLoading && isOverdue) setIsOverdue(false);
  useEffect(() => {
    if (!isLoading) return;
    const timer = setTimeout(() => setIsOverdue(true), timeout);
    return () => clearTimeout(timer);
  }, [isLoading, timeout]);
  return isLoading && !isOverdue;
};
