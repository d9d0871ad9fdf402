import { sendCart } from './sendCart';

/** Has the server make a copy of the cart, where it has none that may be changed. */
export const createCart = () => sendCart();
