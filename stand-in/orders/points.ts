import type { CustomerRecord } from '../../src/constants/records/customer.ts';

export const changePoints = (customer: CustomerRecord, change: number) => {
  customer.reward_points = Math.round((Number(customer.reward_points ?? 0) + change) * 100) / 100;
};
