import { readNumber, roundToCents } from '@/constants/readNumber';
import type { DineInSessionDetails } from '@/constants/records/order';

export const tableAmountDue = ({ to_pay_amount, total_bill, paid_amount }: DineInSessionDetails) =>
  readNumber(to_pay_amount ?? roundToCents(readNumber(total_bill) - readNumber(paid_amount)));
