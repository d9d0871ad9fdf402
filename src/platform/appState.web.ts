import type { AppState } from './appState.types';
import { phone } from './browserPhone.web';

const current = () => {
  if (phone.appState !== 'browser') return phone.appState;
  return document.visibilityState === 'hidden' ? 'background' : 'active';
};

export const appState: AppState = {
  current,
  listen(listener) {
    const tell = () => listener(current());
    const stopPhone = phone.listen('change', (changes) => 'appState' in changes && tell());
    document.addEventListener('visibilitychange', tell);
    return () => {
      stopPhone();
      document.removeEventListener('visibilitychange', tell);
    };
  },
};
