import { phone } from './browserPhone.web';
import type { ConnectionState, Connectivity } from './connectivity.types';

const present = (): ConnectionState => {
  const isConnected = phone.isConnected === 'browser' ? navigator.onLine : phone.isConnected;
  const isReachable = phone.isInternetReachable;
  return { isConnected, isInternetReachable: isReachable === 'browser' ? isConnected : isReachable };
};

const current = () =>
  new Promise<ConnectionState>((resolve) => setTimeout(() => resolve(present()), phone.connectivityDelay));

export const connectivity: Connectivity = {
  current,
  listen(listener) {
    let isListening = true;
    const tell = () => listener(present());
    const stopPhone = phone.listen(
      'change',
      (changes) => ('isConnected' in changes || 'isInternetReachable' in changes) && tell(),
    );
    window.addEventListener('online', tell);
    window.addEventListener('offline', tell);
    void current().then((state) => isListening && listener(state));
    return () => {
      isListening = false;
      stopPhone();
      window.removeEventListener('online', tell);
      window.removeEventListener('offline', tell);
    };
  },
};
