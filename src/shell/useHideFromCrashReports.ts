import { useEffect } from 'react';
import { crashes } from '@/platform/crashes';

/**
 * While the component is mounted, crash reports don't reveal what is on the screen. Use this for payment details and
 * personal data.
 */
export const useHideFromCrashReports = () => {
  useEffect(() => {
    crashes.excludeScreen(true);
    return () => crashes.excludeScreen(false);
  }, []);
};
