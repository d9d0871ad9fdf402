import { useEffect } from 'react';
import { crashes } from '@/platform/crashes';

/** Keeps what is typed here out of the pictures that crash reports carry, for as long as its component is there. */
export const useHideFromCrashReports = () => {
  useEffect(() => {
    crashes.hideScreen(true);
    return () => crashes.hideScreen(false);
  }, []);
};
