import { Dimensions } from 'react-native';
import type { Screen } from './screen.types';

export const screen: Screen = {
  get window() {
    return Dimensions.get('window');
  },
  get full() {
    return Dimensions.get('screen');
  },
};
