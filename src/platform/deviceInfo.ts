import { getAndroidId, getIosIdForVendorAsync, nativeApplicationVersion } from 'expo-application';
import { osVersion } from 'expo-device';
import { getLocales } from 'expo-localization';
import type { DeviceInfo } from './deviceInfo.types';
import { system } from './system';

export const deviceInfo: DeviceInfo = {
  async uniqueId() {
    const id = system === 'ios' ? await getIosIdForVendorAsync() : getAndroidId();
    // An iPhone has none between its restart and the first unlock. An empty one would be shared by many guests.
    if (!id) throw new Error('The phone does not tell its id yet.');
    return id;
  },
  appVersion: nativeApplicationVersion ?? '',
  systemVersion: osVersion ?? '',
  region: getLocales()[0].regionCode,
};
