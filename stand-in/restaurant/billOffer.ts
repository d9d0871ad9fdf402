import type { BillPaymentOffer } from '../../src/constants/records/table.ts';

/** What the outlets take off bills that are paid in the app. */
export const billOffer: BillPaymentOffer = {
  id: 51,
  type: 'percentage',
  amount: 10,
  minimum_payment_amount: 500,
  discount_upto_amount: 150,
  max_usage_count_per_user: 0,
  customer_usage_count: 0,
  display_name: '10 % off your table bill',
  description: 'Up to ₹150 on bills from ₹500',
  terms_and_conditions:
    'The offer holds for food and drinks eaten at our tables.\nIt does not add up with other offers.\nShow your receipt to our staff before you leave.',
};
