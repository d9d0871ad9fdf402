import { routeInFront } from '@/shell/navigationRef';
import type { RootState } from '@/store/state';

const isCartRoute = (name?: string) => name === 'cart-detail' || name === 'cart';

/** Elsewhere the guest doesn't hear of a cart that could not be sent. */
export const isOnCartRoute = () => isCartRoute(routeInFront()?.name);

/** The same for what is drawn over the screens: news of the cart waits until the guest is there again. */
export const selectIsOnCartRoute = ({ applicationState }: RootState) =>
  isCartRoute(applicationState.currentActiveScreen);
