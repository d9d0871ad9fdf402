import type { AreaLabels } from './labels.ts';

/** The texts of the cart screen. */
export const checkout = {} satisfies AreaLabels;
