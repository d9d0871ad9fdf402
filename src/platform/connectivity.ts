import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';
import type { ConnectionState, Connectivity } from './connectivity.types';

const toConnectionState = ({ isConnected, isInternetReachable }: NetworkState): ConnectionState => ({
  isConnected: isConnected ?? false,
  isInternetReachable: isInternetReachable ?? null,
});

export const connectivity: Connectivity = {
  current: async () => toConnectionState(await getNetworkStateAsync()),
  listen(listener) {
    // If the state changes before the first read finishes, the result of that read is out of date.
    let isWaiting = true;
    const notify = (state: NetworkState) => {
      isWaiting = false;
      listener(toConnectionState(state));
    };
    const subscription = addNetworkStateListener(notify);
    getNetworkStateAsync()
      .catch(() => ({}))
      .then((state) => isWaiting && notify(state));
    return () => {
      isWaiting = false;
      subscription.remove();
    };
  },
};
