import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useState } from 'react';
import type { RouteParams } from '@/shell/routes';

/** Longer than any transition. Browsers, and screens that come up without one, never tell of its end. */
const longestTransition = 700;

/** Whether the screen still moves in. */
export const useIsNavigating = () => {
  const navigation = useNavigation<NativeStackNavigationProp<RouteParams>>();
  const [isNavigating, setIsNavigating] = useState(true);

  useEffect(() => {
    const end = () => setIsNavigating(false);
    const timer = setTimeout(end, longestTransition);
    const stopListening = navigation.addListener('transitionEnd', end);
    return () => {
      clearTimeout(timer);
      stopListening();
    };
  }, [navigation]);
  return isNavigating;
};
