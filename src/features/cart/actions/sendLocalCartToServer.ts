import { comesLater } from '@/shell/comesLater';

/** Takes the caller's name. */
export const sendLocalCartToServer = comesLater<[string?]>(undefined);
