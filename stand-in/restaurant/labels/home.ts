import type { AreaLabels } from './labels.ts';

/** The texts of home. */
export const home = {} satisfies AreaLabels;
