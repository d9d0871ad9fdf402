import { sendCart } from './sendCart';

/** Sends the cart to the server. `sendCart` decides whether to create a new copy there or update the existing one. */
export const createCart = () => sendCart();
