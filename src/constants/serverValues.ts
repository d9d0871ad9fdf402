import type { Amount, ServerId } from './records/values';

/** Ids come as numbers and as digits. Two that are missing count as the same. */
export const isSameId = (one?: ServerId | null, other?: ServerId | null) => String(one ?? '') === String(other ?? '');

/** Amounts and quantities come as numbers or as texts; what is missing counts as nothing. */
export const toNumber = (amount: Amount | null | undefined) => Number(amount ?? 0) || 0;
