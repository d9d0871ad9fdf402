import { NavigationContext } from '@react-navigation/native';
import { use, useSyncExternalStore } from 'react';

/** Whether the screen around this component is in front. Always true outside of screens. */
export const useIsScreenFocused = () => {
  const screen = use(NavigationContext);
  const listen = (listener: () => void) => {
    const unsubscribes = [screen?.addListener('focus', listener), screen?.addListener('blur', listener)];
    return () => unsubscribes.forEach((unsubscribe) => unsubscribe?.());
  };
  return useSyncExternalStore(listen, () => screen?.isFocused() ?? true);
};
