import { APP_DISPLAY_NAME } from '@/constants/buildSettings';
import { askGuest } from './askGuest.web';
import { phone } from './browserPhone.web';
import type { RequestTracking } from './requestTracking.types';

const question = `Allow ${APP_DISPLAY_NAME} to track your activity across other companies' apps and websites?`;

export const requestTracking: RequestTracking = async () => {
  if (phone.system === 'android') return 'unavailable';
  if (phone.trackingPermission !== 'undetermined') return phone.trackingPermission;
  const answer = (await askGuest(phone.trackingPrompt, question)) ? 'granted' : 'denied';
  phone.set({ trackingPermission: answer });
  return answer;
};
