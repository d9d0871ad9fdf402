import AsyncStorage from '@react-native-async-storage/async-storage';

/** Stores text unencrypted on the phone. Use `secureStore` for secrets. */
export const keyValueStore = {
  read: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  write: (key: string, value: string): Promise<void> => AsyncStorage.setItem(key, value),
  remove: (key: string): Promise<void> => AsyncStorage.removeItem(key),
};
