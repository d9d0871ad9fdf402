import { ANDROID_VERSION_NAME, IOS_VERSION } from '@/constants/buildSettings';
import { phone } from './browserPhone.web';
import type { DeviceInfo } from './deviceInfo.types';
import { keyValueStore } from './keyValueStore';

const idKey = 'browser_phone_id';

export const deviceInfo: DeviceInfo = {
  async uniqueId() {
    const known = await keyValueStore.read(idKey);
    if (known) return known;
    const id = `browser-${Math.random().toString(36).slice(2)}`;
    await keyValueStore.write(idKey, id);
    return id;
  },
  appVersion: phone.system === 'ios' ? IOS_VERSION : ANDROID_VERSION_NAME,
  systemVersion: phone.systemVersion,
  region: phone.region,
};
