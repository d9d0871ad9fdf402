import { roundToCents } from '@/constants/readNumber';

/** Formats an amount without trailing zeros, as in "99.5". Rounds it, because adding up prices causes tiny errors. */
export const plainAmount = (amount: number) => String(roundToCents(amount));
