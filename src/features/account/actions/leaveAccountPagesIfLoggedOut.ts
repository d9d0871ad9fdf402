import { isInFront, navigationRef } from '@/shell/navigationRef';
import type { RouteName } from '@/shell/routes';
import { selectIsLoggedIn } from '@/store/slices/userState';
import type { AppThunk } from '@/store/thunk';

/** These pages have nothing to show without a login. */
const accountPages: RouteName[] = [
  'profile',
  'past-orders-screen',
  'past-bill-payments',
  'manage-address-screen',
  'manage-payment-screen',
  'rewards-statement',
];

/**
 * Replaces an account page with the welcome screen, where guests can log in. Needed if the login ends while the page is
 * open, or if a link opens the page without a login.
 */
export const leaveAccountPagesIfLoggedOut = (): AppThunk => (_, getState) => {
  if (selectIsLoggedIn(getState()) || !isInFront(...accountPages)) return;
  navigationRef.reset({ index: 1, routes: [{ name: 'home' }, { name: 'welcome-screen' }] });
};
