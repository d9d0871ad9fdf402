import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

/** Longer than any transition, so that the guest doesn't see the list jump while the screen slides away. */
const TRANSITION_TIME = 700;

/** Counts how many times the guest has left the screen. Ignores absences shorter than `TRANSITION_TIME`. */
export const useLeaveCount = () => {
  const isFocused = useIsFocused();
  const [leaveCount, setLeaveCount] = useState(0);
  useEffect(() => {
    if (isFocused) return;
    const timer = setTimeout(() => setLeaveCount((before) => before + 1), TRANSITION_TIME);
    return () => clearTimeout(timer);
  }, [isFocused]);
  return leaveCount;
};
