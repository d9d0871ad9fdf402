import { Dimensions } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import type { Screen } from './screen.types';

export const screen: Screen = {
  get window() {
    return Dimensions.get('window');
  },
  get full() {
    return Dimensions.get('screen');
  },
  insets: initialWindowMetrics?.insets ?? { top: 0, right: 0, bottom: 0, left: 0 },
};
