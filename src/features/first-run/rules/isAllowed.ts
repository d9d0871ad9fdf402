import type { NotificationPermission } from '@/platform/notifications.types';

/** "provisional" messages arrive silently, without a question asked. */
export const isAllowed = (permission: NotificationPermission | undefined) =>
  permission === 'authorized' || permission === 'provisional';
