import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';
import type { Connectivity, ConnectionState } from './connectivity.types';

const known = ({ isConnected, isInternetReachable }: NetworkState): ConnectionState => ({
  isConnected: isConnected ?? false,
  isInternetReachable: isInternetReachable ?? null,
});

export const connectivity: Connectivity = {
  current: async () => known(await getNetworkStateAsync()),
  listen(listener) {
    let isListening = true;
    const subscription = addNetworkStateListener((state) => listener(known(state)));
    getNetworkStateAsync()
      .catch(() => ({}))
      .then((state) => isListening && listener(known(state)));
    return () => {
      isListening = false;
      subscription.remove();
    };
  },
};
