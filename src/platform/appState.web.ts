import type { AppState } from './appState.types';
import { phone } from './browserPhone.web';

const current = () => {
  if (phone.appState !== 'browser') return phone.appState;
  return document.visibilityState === 'hidden' ? 'background' : 'active';
};

export const appState: AppState = {
  current,
  listen(listener) {
    const notify = () => listener(current());
    const stopPhone = phone.listen('change', (changes) => 'appState' in changes && notify());
    document.addEventListener('visibilitychange', notify);
    return () => {
      stopPhone();
      document.removeEventListener('visibilitychange', notify);
    };
  },
};
