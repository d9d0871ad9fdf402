import { hide, preventAutoHideAsync, setOptions } from 'expo-splash-screen';
import type { Splash } from './splash.types';

export const splash: Splash = {
  keep() {
    preventAutoHideAsync().catch(() => {});
  },
  hide({ isFading } = { isFading: false }) {
    setOptions({ fade: isFading, duration: isFading ? 300 : 0 });
    hide();
  },
};
