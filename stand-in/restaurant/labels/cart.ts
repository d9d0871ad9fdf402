import type { AreaLabels } from './labels.ts';

/** The texts of the cart on the phone and its copy on the server. */
export const cart = {} satisfies AreaLabels;
