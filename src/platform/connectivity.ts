import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';
import type { Connectivity, ConnectionState } from './connectivity.types';

const known = ({ isConnected, isInternetReachable }: NetworkState): ConnectionState => ({
  isConnected: isConnected ?? false,
  isInternetReachable: isInternetReachable ?? null,
});

export const connectivity: Connectivity = {
  current: async () => known(await getNetworkStateAsync()),
  listen(listener) {
    // A change may overtake the first answer, which is out of date then.
    let isWaiting = true;
    const tell = (state: NetworkState) => {
      isWaiting = false;
      listener(known(state));
    };
    const subscription = addNetworkStateListener(tell);
    getNetworkStateAsync()
      .catch(() => ({}))
      .then((state) => isWaiting && tell(state));
    return () => {
      isWaiting = false;
      subscription.remove();
    };
  },
};
