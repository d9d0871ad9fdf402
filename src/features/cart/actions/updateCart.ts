import { sendCart } from './sendCart';

/** Has the server change its copy of the cart to what is on the phone. `undo`: see `sendCart`. */
export const updateCart = (undo?: () => void) => sendCart(undo);
