import { useEffect } from 'react';
import { crashes } from '@/platform/crashes';

/** Crash reports contain no screenshot while the component is mounted. Use it for payment details and personal data. */
export const useHideFromCrashReports = () => {
  useEffect(() => {
    crashes.excludeScreen(true);
    return () => crashes.excludeScreen(false);
  }, []);
};
