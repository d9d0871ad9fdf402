import { sendCart } from './sendCart';

/** Sends the cart to the server. `undo` reverts the caller's change if the server doesn't get it. */
export const updateCart = (undo?: () => void) => sendCart(undo);
