import { sendCart } from './sendCart';

/** Sends the cart to the server. `undo` reverts the caller's change if that fails. */
export const updateCart = (undo?: () => void) => sendCart(undo);
