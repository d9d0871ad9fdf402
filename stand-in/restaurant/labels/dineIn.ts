import type { AreaLabels } from './labels.ts';

/** The texts of tables, bookings and bills. */
export const dineIn = {} satisfies AreaLabels;
