import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

/** Longer than any transition: the guest must not see the list jump while the screen moves away. */
const OUT_OF_SIGHT = 700;

/** Counts how often the guest has left the screen for another one. */
export const useVisits = () => {
  const isFocused = useIsFocused();
  const [visits, setVisits] = useState(0);
  useEffect(() => {
    if (isFocused) return;
    const timer = setTimeout(() => setVisits((before) => before + 1), OUT_OF_SIGHT);
    return () => clearTimeout(timer);
  }, [isFocused]);
  return visits;
};
