import { reloadApp } from './reloadApp';

let isAllowed = true;
let isWaiting = false;

/** Starts the app's code anew, as if the guest had closed and opened the app. */
export const appRestart = {
  restart() {
    isWaiting = !isAllowed;
    if (isAllowed) void reloadApp();
  },
  /** A restart that is asked for while none is allowed follows as soon as they are. */
  setAllowed(allowed: boolean) {
    isAllowed = allowed;
    if (allowed && isWaiting) appRestart.restart();
  },
};
