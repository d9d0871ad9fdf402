import { roundToCents } from '@/constants/readNumber';

/** Without trailing zeros, such as 120 or 99.5. Rounds, because adding up prices causes tiny errors. */
export const plainAmount = (amount: number) => String(roundToCents(amount));
