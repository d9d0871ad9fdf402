import type { Screen } from './screen.types';

/** Not `window.screen`, because that is the whole monitor. The app runs in a frame the size of a phone. */
const frame = () => ({ width: window.innerWidth, height: window.innerHeight });

export const screen: Screen = {
  get window() {
    return frame();
  },
  get full() {
    return frame();
  },
};
