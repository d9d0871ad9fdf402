import type { AreaLabels } from './labels.ts';

/** The texts of paying. */
export const payments = {} satisfies AreaLabels;
