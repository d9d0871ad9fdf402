import { StatusBar } from 'react-native';
import { system } from './system';

export const statusBar = {
  /** What it takes from the top of the screen on Android. On iOS the safe area counts it, so it is 0 here. */
  height: system === 'android' ? (StatusBar.currentHeight ?? 0) : 0,
  setDarkContent: () => StatusBar.setBarStyle('dark-content'),
};
