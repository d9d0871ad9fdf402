import { keyValueStore } from './keyValueStore';
import type { SecureStore } from './secureStore.types';

/** A browser has no safe: here the demo restaurant's logins lie in the ordinary store. */
const safe = (key: string) => `secure:${key}`;

export const secureStore: SecureStore = {
  read: (key) => keyValueStore.read(safe(key)),
  write: (key, value) => keyValueStore.write(safe(key), value),
  remove: (key) => keyValueStore.remove(safe(key)),
};
