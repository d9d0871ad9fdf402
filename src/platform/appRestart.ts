import { reloadApp } from './reloadApp';

let isAllowed = true;
let isWaiting = false;

/** Restarts the app's code, as if the guest had closed and reopened the app. */
export const appRestart = {
  restart() {
    isWaiting = !isAllowed;
    if (isAllowed) void reloadApp();
  },
  /** If `restart` is called while restarts aren't allowed, the app restarts as soon as they are. */
  setAllowed(allowed: boolean) {
    isAllowed = allowed;
    if (allowed && isWaiting) appRestart.restart();
  },
};
