import { comesLater } from '@/shell/comesLater';

/** Takes the caller's name. */
export const resetDineInTableState = comesLater<[string?]>(undefined);
