import { leaveAccountPagesIfLoggedOut } from '@/features/account/actions/leaveAccountPagesIfLoggedOut';
import { analytics } from '@/platform/analytics';
import { routeInFront, routeNameRef } from '@/shell/navigationRef';
import { setCurrentActiveScreen } from '@/store/setters/application';
import { store } from '@/store/store';

/** Stores the name of the current screen, and reports a screen view to analytics if the screen has changed. */
export const onNavigationStateChange = async () => {
  const name = routeInFront()?.name;
  if (!name) return;
  store.dispatch(setCurrentActiveScreen(name));
  store.dispatch(leaveAccountPagesIfLoggedOut());
  const before = routeNameRef.current;
  if (name === before) return;
  // Set this before the request, because a change to the screen's params in the meantime must not count as a view.
  routeNameRef.current = name;
  try {
    await analytics.logScreenView(name);
  } catch {
    // Let the next navigation event report this view again.
    if (routeNameRef.current === name) routeNameRef.current = before;
  }
};
