import { Dimensions, type ScaledSize } from 'react-native';
import type { Screen } from './screen.types';

/** The app is always upright, but a phone that lies on its side as the app starts still gives the sizes of that. */
const upright = ({ width, height }: ScaledSize) => ({
  width: Math.min(width, height),
  height: Math.max(width, height),
});

export const screen: Screen = {
  get window() {
    return upright(Dimensions.get('window'));
  },
  get full() {
    return upright(Dimensions.get('screen'));
  },
};
