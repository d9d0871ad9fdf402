import type { Screen } from './screen.types';

/** The browser's "screen" is the monitor; the phone's is the frame in which the app runs. */
const frame = () => ({ width: window.innerWidth, height: window.innerHeight });

export const screen: Screen = {
  get window() {
    return frame();
  },
  get full() {
    return frame();
  },
};
