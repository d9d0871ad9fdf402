import { phone } from './browserPhone.web';
import type { ConnectionState, Connectivity } from './connectivity.types';

const readState = (): ConnectionState => {
  const isConnected = phone.isConnected === 'browser' ? navigator.onLine : phone.isConnected;
  const isReachable = phone.isInternetReachable;
  return { isConnected, isInternetReachable: isReachable === 'browser' ? isConnected : isReachable };
};

const current = () =>
  new Promise<ConnectionState>((resolve) => setTimeout(() => resolve(readState()), phone.connectivityDelay));

export const connectivity: Connectivity = {
  current,
  listen(listener) {
    let isListening = true;
    const notify = () => listener(readState());
    const stopPhone = phone.listen(
      'change',
      (changes) => ('isConnected' in changes || 'isInternetReachable' in changes) && notify(),
    );
    window.addEventListener('online', notify);
    window.addEventListener('offline', notify);
    void current().then((state) => isListening && listener(state));
    return () => {
      isListening = false;
      stopPhone();
      window.removeEventListener('online', notify);
      window.removeEventListener('offline', notify);
    };
  },
};
