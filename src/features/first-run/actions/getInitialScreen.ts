import { notificationPermissionRef } from '@/shell/launchRefs';
import { store } from '@/store/store';
import { chooseFirstScreen } from '../rules/chooseFirstScreen';

export const getInitialScreen = () => {
  const { intro_tracking_data: tracking, outletCount } = store.getState().applicationState;
  return chooseFirstScreen({ tracking, permission: notificationPermissionRef.current, outletCount });
};
