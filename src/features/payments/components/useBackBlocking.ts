import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { backButton } from '@/platform/backButton';

interface Options {
  isBlocked: boolean;
  /** Runs before the usual way back. True: it has gone back by itself. */
  onBack?: () => boolean | void;
}

/** While a payment is under way neither the back button nor a swipe leads away from its screen. */
export const useBackBlocking = ({ isBlocked, onBack }: Options) => {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const handle = useEffectEvent(() => isBlocked || onBack?.() === true);

  useEffect(() => navigation.setOptions({ gestureEnabled: !isBlocked }), [navigation, isBlocked]);
  useEffect(() => {
    // Below another screen it would take that one's button.
    if (isFocused) return backButton.listen(() => handle());
  }, [isFocused]);
};
