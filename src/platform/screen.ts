import { Dimensions } from 'react-native';
import type { Screen } from './screen.types';

/**
 * The app is always upright, but a phone that lies on its side as the app starts still gives the sizes of that. On an
 * upright one, a window that is wider than high shares the screen with another app.
 */
const uprightSize = (part: 'window' | 'screen') => {
  const { width, height } = Dimensions.get(part);
  const whole = Dimensions.get('screen');
  const isOnSide = width > height && whole.width > whole.height;
  return isOnSide ? { width: height, height: width } : { width, height };
};

export const screen: Screen = {
  get window() {
    return uprightSize('window');
  },
  get full() {
    return uprightSize('screen');
  },
};
