import type { BackButton } from './backButton.types';
import { phone } from './browserPhone.web';

const listeners: (() => boolean)[] = [];
let defaultAction = () => {};

phone.listen('back', () => {
  const isHandled = [...listeners].reverse().some((listener) => listener());
  if (!isHandled) defaultAction();
});

/** The back button does nothing while an alert is open, as on phones. */
const isAlertOpen = () => document.querySelector('dialog[open]') !== null;

// Listens in the capture phase, because text fields stop key events.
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
  setDefaultAction(goBack) {
    defaultAction = goBack;
  },
};
