import type { AreaLabels } from './labels.ts';

/** The texts of offers, coupons and passes. */
export const offers = {} satisfies AreaLabels;
