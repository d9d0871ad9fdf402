import { routeInFront } from '@/shell/navigationRef';
import type { RootState } from '@/store/state';

const isCartRoute = (name?: string) => name === 'cart-detail' || name === 'cart';

export const isOnCartRoute = () => isCartRoute(routeInFront()?.name);

/** `isOnCartRoute` for components, which have to render again when the screen changes. */
export const selectIsOnCartRoute = ({ applicationState }: RootState) =>
  isCartRoute(applicationState.currentActiveScreen);
