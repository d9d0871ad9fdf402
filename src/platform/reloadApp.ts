import { reloadAppAsync } from 'expo';
import { isEnabled, reloadAsync } from 'expo-updates';

/** Only `reloadAsync` starts a downloaded update, but it fails in development and in builds without updates. */
export const reloadApp = (): Promise<void> => (isEnabled && !__DEV__ ? reloadAsync() : reloadAppAsync());
