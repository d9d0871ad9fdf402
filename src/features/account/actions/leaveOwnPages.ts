import { isInFront, navigationRef } from '@/shell/navigationRef';
import type { RouteName } from '@/shell/routes';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';

/** All that they show is the guest's own, and can't be had without a login, however often one tries. */
const ownPages: RouteName[] = [
  'profile',
  'past-orders-screen',
  'past-bill-payments',
  'manage-address-screen',
  'manage-payment-screen',
  'rewards-statement',
];

/** Where a login has ended, or a link leads somebody without one, the page that offers it stands in their place. */
export const leaveOwnPages = (): AppThunk => (_, getState) => {
  if (selectIsLoggedIn(getState()) || !isInFront(...ownPages)) return;
  navigationRef.reset({ index: 1, routes: [{ name: 'home' }, { name: 'welcome-screen' }] });
};
