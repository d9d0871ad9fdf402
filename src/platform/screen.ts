import { Dimensions } from 'react-native';
import type { Screen } from './screen.types';

/**
 * The app is always in portrait, but a phone that is held sideways at launch reports landscape sizes, which must be
 * swapped. Don't swap them on an upright phone, where the window can be wider than it is high in split screen.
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
