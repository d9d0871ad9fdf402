import { getAndroidId, getIosIdForVendorAsync, nativeApplicationVersion } from 'expo-application';
import { osVersion } from 'expo-device';
import { getLocales } from 'expo-localization';
import type { DeviceInfo } from './deviceInfo.types';
import { system } from './system';

export const deviceInfo: DeviceInfo = {
  async uniqueId() {
    const id = system === 'ios' ? await getIosIdForVendorAsync() : getAndroidId();
    // iPhones have no id until they are first unlocked after a reboot. Don't return an empty id, because several
    // guests would share it.
    if (!id) throw new Error('The phone has no id yet.');
    return id;
  },
  appVersion: nativeApplicationVersion ?? '',
  systemVersion: osVersion ?? '',
  region: getLocales()[0].regionCode,
};
