import Toast from 'react-native-toast-message';

interface Message {
  title: string;
  description?: string;
}

/** In milliseconds. */
export const slideOutTime = 300;

let phase: 'free' | 'shown' | 'leaving' = 'free';
let current: Message | undefined;
/** The toast to show next. Only one can wait, so a newer one replaces it. */
let waiting: Message | undefined;

const showNext = () => {
  phase = 'free';
  current = waiting;
  waiting = undefined;
  if (current) Toast.show({ text1: current.title, text2: current.description });
};

/** Shows a message at the top of the screen for a few seconds. Returns a function that removes it early. */
export const showToast = (message: Message) => {
  waiting = message;
  if (phase === 'free') showNext();
  else if (phase === 'shown') Toast.hide();
  return () => {
    if (waiting === message) waiting = undefined;
    else if (current === message && phase === 'shown') Toast.hide();
  };
};

/** `ToastHost` reports here what happens to the toast. */
export const toastEvents = {
  onShow() {
    phase = 'shown';
  },
  onHide() {
    if (phase !== 'shown') return;
    phase = 'leaving';
    setTimeout(showNext, slideOutTime);
  },
  /** A toast that disappears with its host isn't reported as hidden. */
  onUnmount() {
    phase = 'free';
  },
};
