import { navigationRef } from '@/shell/navigationRef';

const cartRoutes: (string | undefined)[] = ['cart-detail', 'cart'];

/** Elsewhere the guest doesn't hear of a cart that could not be sent. */
export const isOnCartRoute = () =>
  navigationRef.isReady() && cartRoutes.includes(navigationRef.getCurrentRoute()?.name);
