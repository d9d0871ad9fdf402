import { roundToCents } from '../src/constants/readNumber.ts';
import type { Amount } from '../src/constants/records/values.ts';

export const amount = (value: Amount | null | undefined) => Number(value ?? 0);
export const sum = (values: number[]) => roundToCents(values.reduce((total, value) => total + value, 0));
