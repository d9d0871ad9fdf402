import type { AreaLabels } from './labels.ts';

/** The texts of orders, tracking and rating. */
export const orders = {} satisfies AreaLabels;
