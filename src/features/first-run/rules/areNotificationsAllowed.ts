import type { NotificationPermission } from '@/platform/notifications.types';

/** "provisional" means that messages arrive silently, without the guest having been asked. */
export const areNotificationsAllowed = (permission: NotificationPermission | undefined) =>
  permission === 'authorized' || permission === 'provisional';
