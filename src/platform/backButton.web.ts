import type { BackButton } from './backButton.types';
import { phone } from './browserPhone.web';

const listeners: (() => boolean)[] = [];
let usualWay = () => {};

phone.listen('back', () => {
  const isHandled = [...listeners].reverse().some((listener) => listener());
  if (!isHandled) usualWay();
});

/** An open alert keeps the key to itself, as on a phone. */
const isAlertOpen = () => document.querySelector('dialog[open]') !== null;

// On its way down, since text fields let no key out.
window.addEventListener(
  'keydown',
  ({ key }) => {
    if (key === 'Escape' && !isAlertOpen()) phone.send('back', undefined);
  },
  true,
);

/** The Escape key is the phone's back button. */
export const backButton: BackButton = {
  listen(listener) {
    listeners.push(listener);
    return () => void listeners.splice(listeners.indexOf(listener), 1);
  },
  setUsualWay(goBack) {
    usualWay = goBack;
  },
};
