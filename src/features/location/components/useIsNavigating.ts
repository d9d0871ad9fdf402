import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useState } from 'react';
import type { RouteParams } from '@/shell/routes';

/**
 * Longer than any transition, in milliseconds. Browsers, and screens that open without a transition, never send
 * `transitionEnd`.
 */
const transitionTimeout = 700;

/** Returns true while the screen is sliding in. */
export const useIsNavigating = () => {
  const navigation = useNavigation<NativeStackNavigationProp<RouteParams>>();
  const [isNavigating, setIsNavigating] = useState(true);

  useEffect(() => {
    const end = () => setIsNavigating(false);
    const timer = setTimeout(end, transitionTimeout);
    const stopListening = navigation.addListener('transitionEnd', end);
    return () => {
      clearTimeout(timer);
      stopListening();
    };
  }, [navigation]);
  return isNavigating;
};
