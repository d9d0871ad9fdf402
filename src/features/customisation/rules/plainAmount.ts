import { toCents } from '@/constants/readNumber';

/** In its shortest form: 120, 99.5. Sums of prices may end in a row of zeros and a one. */
export const plainAmount = (amount: number) => String(toCents(amount));
