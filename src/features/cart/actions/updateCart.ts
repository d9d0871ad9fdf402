import { type CartEdit, sendCart } from './sendCart';

/** Changes the server's copy of the cart, by an edit or to what is held. The phone takes that over from the answer. */
export const updateCart = (edit?: CartEdit) => sendCart(edit);
