import type { CartItems } from '@/constants/records/cart';
import { sendCart } from './sendCart';

/** Changes the server's copy of the cart to an edited one. The phone takes that over from the answer. */
export const updateCart = (items?: CartItems) => sendCart(items);
