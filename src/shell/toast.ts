import Toast from 'react-native-toast-message';
import { appState } from '@/platform/appState';

interface Message {
  title: string;
  description?: string;
}

/** In milliseconds. */
export const slideOutTime = 300;

/**
 * The host shows one toast at a time. A new toast has to wait until the current one has slid out. While the app is
 * starting, there is no host yet, so new toasts have to wait, too.
 */
let host: 'missing' | 'free' | 'showing' | 'slidingOut' = 'missing';
let shownMessage: Message | undefined;
/** Only one message can wait, so a newer one replaces it. */
let waitingMessage: Message | undefined;

const showWaitingMessage = () => {
  host = 'free';
  // The toast's time would run out before the guest returns.
  if (appState.current() !== 'active') return;
  shownMessage = waitingMessage;
  waitingMessage = undefined;
  if (shownMessage) Toast.show({ text1: shownMessage.title, text2: shownMessage.description });
};

/** Shows a message at the top of the screen for a few seconds. Returns a function that removes it early. */
export const showToast = (message: Message) => {
  waitingMessage = message;
  if (host === 'free') showWaitingMessage();
  // Make room for the new message, which appears after `onHide`.
  else if (host === 'showing') Toast.hide();
  return () => {
    if (waitingMessage === message) waitingMessage = undefined;
    else if (shownMessage === message && host === 'showing') Toast.hide();
  };
};

/** `ToastHost` calls these when a toast or the host itself appears or disappears, and when the guest returns. */
export const toastEvents = {
  onMount: showWaitingMessage,
  onAppReturn() {
    if (host === 'free') showWaitingMessage();
  },
  onShow() {
    host = 'showing';
  },
  onHide() {
    if (host !== 'showing') return;
    host = 'slidingOut';
    setTimeout(() => {
      if (host === 'slidingOut') showWaitingMessage();
    }, slideOutTime);
  },
  /** A toast that disappears with its host isn't reported as hidden. */
  onUnmount() {
    host = 'missing';
  },
};
