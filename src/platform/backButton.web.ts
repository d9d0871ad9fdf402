import type { BackButton } from './backButton.types';
import { phone } from './browserPhone.web';

const listeners: (() => boolean)[] = [];
let usualWay = () => {};

phone.listen('back', () => {
  const isHandled = [...listeners].reverse().some((listener) => listener());
  if (!isHandled) usualWay();
});
window.addEventListener('keydown', ({ key, defaultPrevented }) => {
  if (key === 'Escape' && !defaultPrevented) phone.send('back', undefined);
});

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
