import { StatusBar } from 'react-native';
import { system } from './system';

export const statusBar = {
  /** 0 on iOS, where the safe area already includes the status bar. */
  height: system === 'android' ? (StatusBar.currentHeight ?? 0) : 0,
  setDarkContent: () => StatusBar.setBarStyle('dark-content'),
};
