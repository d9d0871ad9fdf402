import { sendCart } from './sendCart';

/** Sends the cart to the server. `sendCart` decides whether that creates a copy or updates one. */
export const createCart = () => sendCart();
