import { toCents } from '@/constants/readNumber';
import type { DineInSessionDetails } from '@/constants/records/order';
import { toNumber } from '@/constants/serverValues';

/** What a table still owes. */
export const toPayAt = ({ to_pay_amount, total_bill, paid_amount }: DineInSessionDetails) =>
  to_pay_amount ?? toCents(toNumber(total_bill) - toNumber(paid_amount));
