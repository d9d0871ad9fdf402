import { roundToCents } from '../src/constants/readNumber.ts';

export const sum = (values: number[]) => roundToCents(values.reduce((total, value) => total + value, 0));
