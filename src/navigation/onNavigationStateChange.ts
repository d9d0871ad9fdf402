import { leaveOwnPages } from '@/features/account/actions/leaveOwnPages';
import { analytics } from '@/platform/analytics';
import { routeInFront, routeNameRef } from '@/shell/navigationRef';
import { setCurrentActiveScreen } from '@/store/setters/application';
import { store } from '@/store/store';

/** Remembers which screen is in front, and counts a view when it is another one than before. */
export const onNavigationStateChange = async () => {
  const name = routeInFront()?.name;
  if (!name) return;
  store.dispatch(setCurrentActiveScreen(name));
  store.dispatch(leaveOwnPages());
  const before = routeNameRef.current;
  if (name === before) return;
  // At once: a screen may change its parameters while its view is still being counted.
  routeNameRef.current = name;
  try {
    await analytics.logScreenView(name);
  } catch {
    // The next change counts this view as well.
    if (routeNameRef.current === name) routeNameRef.current = before;
  }
};
