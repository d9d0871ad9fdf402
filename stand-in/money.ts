import type { Amount } from '../src/constants/records/values.ts';

export const amount = (value: Amount | null | undefined) => Number(value ?? 0);
export const round = (value: number) => Math.round(value * 100) / 100;
export const sum = (values: number[]) => round(values.reduce((total, value) => total + value, 0));
