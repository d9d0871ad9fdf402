import { reloadAppAsync } from 'expo';
import { isEnabled, reloadAsync } from 'expo-updates';

/** Where the app has updates, only their own reload starts one that has been downloaded. */
export const reloadApp = (): Promise<void> => (isEnabled && !__DEV__ ? reloadAsync() : reloadAppAsync());
