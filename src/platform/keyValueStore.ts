import AsyncStorage from '@react-native-async-storage/async-storage';

/** Texts that outlive the process. Everybody with the phone's files can read them: secrets go to `secureStore`. */
export const keyValueStore = {
  read: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  write: (key: string, value: string): Promise<void> => AsyncStorage.setItem(key, value),
  remove: (key: string): Promise<void> => AsyncStorage.removeItem(key),
};
