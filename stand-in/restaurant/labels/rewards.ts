import type { AreaLabels } from './labels.ts';

/** The texts of reward points, cashback and the club. */
export const rewards = {} satisfies AreaLabels;
