import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { backButton } from '@/platform/backButton';

interface Options {
  isBlocked: boolean;
  /** Called when the guest presses the phone's Back button. Return true to prevent the app from going back. */
  onBack?: () => boolean | void;
}

/** Disables the phone's Back button and the swipe back while `isBlocked` is true. */
export const useBackBlocking = ({ isBlocked, onBack }: Options) => {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const handle = useEffectEvent(() => isBlocked || onBack?.() === true);

  useEffect(() => navigation.setOptions({ gestureEnabled: !isBlocked }), [navigation, isBlocked]);
  useEffect(() => {
    // If this screen is covered, its listener would catch the Back button of the screen in front.
    if (isFocused) return backButton.listen(() => handle());
  }, [isFocused]);
};
