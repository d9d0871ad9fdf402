import { AppState as NativeAppState } from 'react-native';
import type { AppState, PhoneAppState } from './appState.types';

const known = (state: string | null | undefined): PhoneAppState =>
  state === 'active' || state === 'background' ? state : 'inactive';

export const appState: AppState = {
  current: () => known(NativeAppState.currentState),
  listen(listener) {
    const subscription = NativeAppState.addEventListener('change', (state) => listener(known(state)));
    return () => subscription.remove();
  },
};
