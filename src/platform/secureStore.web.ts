import { keyValueStore } from './keyValueStore';
import type { SecureStore } from './secureStore.types';

const keyOf = (key: string) => `secure:${key}`;

/** Not encrypted, because browsers have no secure storage. They only store logins of the demo restaurant. */
export const secureStore: SecureStore = {
  read: (key) => keyValueStore.read(keyOf(key)),
  write: (key, value) => keyValueStore.write(keyOf(key), value),
  remove: (key) => keyValueStore.remove(keyOf(key)),
};
