import { deviceInfo } from '@/platform/deviceInfo';
import { system } from '@/platform/system';

/** From iOS 14 on guests are asked before anything is measured; until they answer, once in the life of the app. */
export const mustAskForTracking = (isAnswered: boolean) =>
  !isAnswered && system === 'ios' && Number.parseInt(deviceInfo.systemVersion, 10) >= 14;
