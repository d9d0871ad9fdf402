import type { AreaLabels } from './labels.ts';

/** The texts of menu and search. */
export const menu = {} satisfies AreaLabels;
