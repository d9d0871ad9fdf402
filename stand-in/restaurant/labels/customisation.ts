import type { AreaLabels } from './labels.ts';

/** The texts of the sheets that customise a dish. */
export const customisation = {} satisfies AreaLabels;
