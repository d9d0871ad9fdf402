import { deviceInfo } from '@/platform/deviceInfo';
import { system } from '@/platform/system';

/** Since iOS 14, apps need permission for tracking. On those phones, returns true until the guest has answered once. */
export const mustAskForTracking = (isAnswered: boolean) =>
  !isAnswered && system === 'ios' && Number.parseInt(deviceInfo.systemVersion, 10) >= 14;
