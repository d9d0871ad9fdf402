import { AppState as NativeAppState } from 'react-native';
import type { AppState, PhoneAppState } from './appState.types';

const toPhoneAppState = (state: string | null | undefined): PhoneAppState =>
  state === 'active' || state === 'background' ? state : 'inactive';

export const appState: AppState = {
  current: () => toPhoneAppState(NativeAppState.currentState),
  listen(listener) {
    const subscription = NativeAppState.addEventListener('change', (state) => listener(toPhoneAppState(state)));
    return () => subscription.remove();
  },
};
