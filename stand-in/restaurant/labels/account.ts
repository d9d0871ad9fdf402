import type { AreaLabels } from './labels.ts';

/** The texts of login, sign-up and profile. */
export const account = {} satisfies AreaLabels;
