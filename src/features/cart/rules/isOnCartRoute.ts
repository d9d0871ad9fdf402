import { navigationRef } from '@/shell/navigationRef';

export const isCartRoute = (name?: string) => name === 'cart-detail' || name === 'cart';

/** Elsewhere the guest doesn't hear of a cart that could not be sent. */
export const isOnCartRoute = () => navigationRef.isReady() && isCartRoute(navigationRef.getCurrentRoute()?.name);
